/*
 * Declares the function that enters the field's types by name.
 */
#pragma once

void registerField();
