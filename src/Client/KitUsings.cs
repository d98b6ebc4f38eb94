global using System.Numerics;
global using Engine;
global using Kit;
global using R3;
