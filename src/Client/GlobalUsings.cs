global using System.Numerics;
global using Components.Common;
global using Components.ConnectionManagement;
global using Components.GameServices;
global using Core;
global using Engine;
global using Kit;
global using NewCore;
global using NewCore.Net;
global using Protocol;
global using R3;
global using Utils;

// Names that two of the namespaces above know; the client means these.
global using ExecutionContext = Core.ExecutionContext;
global using LoadSceneCommand = NewCore.LoadSceneCommand;
global using Timer = Core.Timer;
