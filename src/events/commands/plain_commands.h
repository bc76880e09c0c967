#pragma once

class ScriptCommand;

// The families of commands that keep nothing from one command to the next.
void BGM_EvtProc(ScriptCommand& cmd);
void SE_EvtProc(ScriptCommand& cmd);
void Select_EvtProc(ScriptCommand& cmd);
void SysMes_EvtProc(ScriptCommand& cmd);
void Telop_EvtProc(ScriptCommand& cmd);
void Fade_EvtProc(ScriptCommand& cmd);
void Party_EvtProc(ScriptCommand& cmd);
void Data_EventProc(ScriptCommand& cmd);
void Player_EvtProc(ScriptCommand& cmd);
