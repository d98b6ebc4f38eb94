using Components.Events.Combomania;
using Core;
using Game.Combomania;
using GameLogic;

namespace Pictures;

/// <summary>What a running event adds to the table.</summary>
internal static class EventTableStates
{
    public static readonly SceneStates Combomania = new(SceneNames.Game,
        ("combomania-places", Sit),
        ("combomania-points", studio =>
        {
            Sit(studio);
            studio.Run(() =>
            {
                studio.Get<CombomaniaSharedModel>().EarnedPoints.Value = 5;
                studio.Get<GameModel>(SceneNames.Game).State = GameModelState.EndRound;
            });
            studio.Passes(0.6);
        }));

    private static void Sit(Studio studio)
    {
        GameStates.Sit(studio);
        studio.Run(() =>
        {
            studio.Get<DeskBackgrounds>(SceneNames.Game).SetRowBackgrounds([2, 2, 2, 0, 0, 0]);
            studio.Get<CombomaniaSharedModel>().SkinAsset.Value = "skin1";
        });
        studio.Passes(1);
    }
}
