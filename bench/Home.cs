using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Protocol.Serving;
using Server;
using Server.Settings;
using SkiaSharp;

namespace Bench;

/// <summary>What the lobby's home costs while the player only looks and the harbour lives: all work but the painting itself, as a share of one core.</summary>
internal static class Home
{
    private const double Seconds = 120;

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        var folder = Directory.CreateTempSubdirectory("dobrix-bench-");
        try
        {
            Measure(folder.FullName);
            return 0;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static void Measure(string folder)
    {
        using var server = new GameServer(new ServerOptions { DataFolder = folder }, ServerSettings.Read(SettingsFolder.Default), TimeProvider.System, NullLogger.Instance);
        using var game = new GameLoop();
        // Recording is all that this surface costs.
        using var nothing = SKSurface.CreateNull(540, 960);
        game.View.Resize(540, 960);
        Lesson.Decline(game.Prefs);
        ClientApp.Start(game, new ClientOptions { Dialer = new LocalNetwork(server.Listener) });
        while (!game.Scenes.IsLoaded(SceneNames.Lobby_Bars))
            Step();
        for (var end = game.Clock.Now + 10; game.Clock.Now < end;)
            Step();

        var (steps, records, pictures) = (TimeSpan.Zero, TimeSpan.Zero, 0);
        var touch = game.Clock.Now;
        for (var end = game.Clock.Now + Seconds; game.Clock.Now < end;)
        {
            // Left alone the harbour would rest.
            if (game.Clock.Now >= touch)
            {
                game.Input.PointerMove(default);
                touch += 10;
            }
            var (step, record) = Step();
            (steps, records, pictures) = (steps + step, records + record, pictures + (record > TimeSpan.Zero ? 1 : 0));
        }
        Console.WriteLine($"Update and layout {Share(steps)}, recording {Share(records)} of a core, {pictures / Seconds:0} pictures a second");

        (TimeSpan Step, TimeSpan Record) Step()
        {
            while (server.Step())
            {
            }
            var begin = Stopwatch.GetTimestamp();
            game.Frame(1.0 / game.App.FrameRate);
            var step = Stopwatch.GetElapsedTime(begin);
            if (!game.Stage.NeedsDrawing)
                return (step, TimeSpan.Zero);
            begin = Stopwatch.GetTimestamp();
            game.Renderer.Draw(nothing);
            return (step, Stopwatch.GetElapsedTime(begin));
        }
    }

    private static string Share(TimeSpan time) => $"{time.TotalSeconds / Seconds:0.00%}";
}
