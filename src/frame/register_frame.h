/*
 * Declares the call that makes the frame's classes known by name.
 */
#pragma once

void registerFrame();
