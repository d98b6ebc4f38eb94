using Client.Tests.Components.Common;
using GameLogic;
using GameUI;

namespace Client.Tests.Game.Views;

/// <summary>Every player brings his own dice and cup.</summary>
public sealed class SkinTests : IDisposable
{
    private readonly TestWeb _web = new TestWeb().With("1", "back", "front");
    private readonly TestTable _table;

    public SkinTests() => _table = new TestTable(isSeen: true, web: _web);

    public void Dispose() => _table.Dispose();

    private DieSkin OnTable => _table.Get<ThrowArea>().DieViews[0].FaceImage.Skin;
    private static DieSkin Dice(int id) => GameLoop.Current.Dice[id];

    [Fact]
    public void Dice_change_with_the_player_and_never_within_a_round()
    {
        var model = _table.Model;
        _table.Run(() => (model.LocalPlayer.DiceProvider.Name, model.Opponent.DiceProvider.Name) = ("DiceSkin/dice_06", "DiceSkin/dice_03"));
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(101), OnTable));

        _table.PassesTurn(to: 2);
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(103), OnTable));
        _table.PassesTurn(to: 1);
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(106), OnTable));

        _table.Run(() =>
        {
            model.State = GameModelState.WaitingForStart;
            Assert.Same(Dice(101), model.LocalPlayer.DiceProvider.Skin);
        });
    }

    [Fact]
    public void The_opponents_cup_takes_the_place_of_ones_own()
    {
        _table.Run(() => _table.Model.Opponent.CupProvider.Name = "CupSkin/cup_07");
        _table.Rolls("152346");
        _table.PassesTurn(to: 2);
        _table.Passes(1);
        var front = _table.Root.Find("CupFront")!.Get<Image>()!;
        _table.Run(() => Assert.Same(GameLoop.Current.Pictures["cups/cup-octopus-front"], front.Sprite));
        Assert.Equal(_table.Get<ThrowArea>().Cup.DefaultPosition, front.Node.Anchored);
    }

    [Fact]
    public void A_skin_that_nobody_knows_leaves_the_tables_own()
    {
        _table.Run(() => _table.Model.LocalPlayer.DiceProvider.Name = "../../dice_99");
        _table.PassesTurn(to: 2);
        _table.PassesTurn(to: 1);
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(101), OnTable));
    }

    [Fact]
    public void New_skins_come_from_the_server_and_into_use_with_the_next_turn()
    {
        _web.Write("catalogue.json", """
            {"version": "1", "assets": [
                {"key": "DiceSkin/new", "kind": "atlas", "die": 105},
                {"key": "CupSkin/new", "kind": "template", "record": {"template": "CupSkin", "pictures": {"Background": "back", "Foreground": "front"}}}]}
            """);
        _table.Run(() =>
        {
            GameLoop.Current.Catalogue.Address = TestWeb.Address;
            ApplicationState.Instance.DidSetRemoteAssets = true;
            (_table.Model.Opponent.DiceProvider.Name, _table.Model.Opponent.CupProvider.Name) = ("DiceSkin/new", "CupSkin/new");
        });
        _table.PassesTurn(to: 2);
        _table.Passes(1);
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(101), OnTable));

        _table.PassesTurn(to: 1);
        _table.PassesTurn(to: 2);
        _table.Passes(1);
        _table.Rolls("152346");
        _table.Run(() => Assert.Same(Dice(105), OnTable));
        Assert.Equal(["catalogue.json", "pictures/back.skp", "pictures/front.skp"], _web.Asked.Order());
    }
}
