global using System.Numerics;
global using Components.Common;
global using Components.ConnectionManagement;
global using Components.GameServices;
global using Core;
global using Engine;
global using Kit;
global using Core.DirectCommands;
global using Core.Sequences;
global using Protocol;
global using R3;
global using Utils;

// Names that two of the namespaces above know; the client means these.
global using ExecutionContext = Core.ExecutionContext;
global using LoadSceneCommand = Core.DirectCommands.LoadSceneCommand;
global using Timer = Core.Timer;
