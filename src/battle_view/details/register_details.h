/*
 * Declares the one call that registers the component types of the detail panels.
 */
#pragma once

void registerDetails();
