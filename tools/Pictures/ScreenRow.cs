using Core;
using SkiaSharp;

namespace Pictures;

/// <summary>The game's screens side by side, as README shows them. Between them nothing is drawn, so that it lies well on light and dark pages.</summary>
internal static class ScreenRow
{
    private const int Width = 300;
    private const int Height = 533;
    private const int Gap = 20;
    private const float Corner = 14;
    private const int Quality = 88;

    private static readonly (string Scene, string State)[] _screens =
    [
        (SceneNames.Lobby_Main, "season"),
        (SceneNames.Game, "near-the-end"),
        (SceneNames.GameOver_DuelGame, "won"),
        (SceneNames.ChestOpening, "third-card"),
        (SceneNames.Event_HorseRace, "middle"),
    ];

    public static void Save(Options options)
    {
        using var row = SKSurface.Create(new SKImageInfo(_screens.Length * (Width + Gap) - Gap, Height));
        foreach (var (i, (scene, state)) in _screens.Index())
        {
            using var studio = new Studio(options);
            SceneStates.All.Where(states => states.Scene == scene).SelectMany(states => states.States).First(one => one.Name == state).Pose(studio);
            using var picture = studio.Picture();
            var place = SKRect.Create(i * (Width + Gap), 0, Width, Height);
            row.Canvas.Save();
            row.Canvas.ClipRoundRect(new SKRoundRect(place, Corner), antialias: true);
            row.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            row.Canvas.Restore();
        }

        using var snapshot = row.Snapshot();
        using var data = snapshot.Encode(SKEncodedImageFormat.Webp, Quality);
        File.WriteAllBytes(options.Folder, data.ToArray());
    }
}
