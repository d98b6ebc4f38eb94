using Components.Events.Combomania;
using GameLogic;
using Server.Matches;

namespace Play.Events;

public sealed class CombomaniaTableTests
{
    [Fact]
    public void Dice_on_the_glowing_places_bring_points_which_are_counted_after_each_turn()
    {
        using var world = new World(referees: office => new Referees(office with { Events = new Running() }));
        var player = world.Player("one").Enters(SceneNames.Game);
        var (points, counted, marked, told) = (player.Get<CombomaniaSharedModel>(), 0, false, 0);
        var wasTold = false;
        player.PlaysToTheEnd(meanwhile: () =>
        {
            marked |= player.Get<Game.Combomania.DeskBackgrounds>(SceneNames.Game) is { ShowCustomBackgrounds.Value: true, Marks.Value: [2, 2, 2, ..] };
            // The first time he reads what the places are for.
            var isTold = player.IsSeen("Game/EventWord/Text");
            told += isTold && !wasTold ? 1 : 0;
            wasTold = isTold;
            if (player.IsSeen("Game/EventPoints/Counter"))
                counted = int.Parse(player.Reads("Game/EventPoints/Counter"));
        });
        Assert.True(marked);
        Assert.Equal(1, told);
        Assert.Equal("skin1", points.SkinAsset.Value);
        Assert.InRange(points.EarnedPoints.Value, 10, 60);
        Assert.InRange(counted, 5, points.EarnedPoints.Value);
    }

    private sealed class Running : ITimedEvents
    {
        public string CombomaniaAt(int level) => "skin1";
    }

    [Fact]
    public void Who_comes_back_in_the_middle_of_his_turn_sees_the_places_glow()
    {
        using var world = new World(referees: office => new Referees(office with { Events = new Running() }));
        var player = world.Player("Ada").Enters(SceneNames.Game);
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!(model is { State: GameModelState.Pick, IsRolling: false } && model.IsLocalPlayerActive()))
            player.PlaysDuel(model);
        Assert.Contains("events/combomania-place", Places(player));
        player.Dispose();

        player = world.Player("Ada").Enters();
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 8);
        player.Passes(1);
        Assert.Equal(GameModelState.Pick, player.Get<GameModel>(SceneNames.Game).State);
        Assert.Contains("events/combomania-place", Places(player));
    }

    private static IEnumerable<string?> Places(TestPlayer player) => player.Visible("Game/Desk").Below<Image>().Select(image => image.Sprite?.ToString());
}
