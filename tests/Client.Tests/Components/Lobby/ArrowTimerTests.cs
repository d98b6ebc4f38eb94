using Components.Lobby;

namespace Client.Tests.Components.Lobby;

public class ArrowTimerTests
{
    [Fact]
    public void The_hand_makes_a_quarter_turn_each_second_and_jumps_back_when_it_is_switched_off()
    {
        using var client = new WholeClient();
        var hand = client.Run(() => client.Game.Scenes.Root(SceneNames.Lobby_Background)!.Child("Hand"));
        var timer = client.Run(() => hand.Add(new ArrowTimer(hand.Add(new Image()))));

        client.Run(() => timer.Active = true);
        client.Passes(0.98);
        Assert.Equal(0, hand.Angle);
        client.Passes(0.27);
        Assert.Equal(270, hand.Angle, 0.1f);
        client.Passes(3);
        Assert.Equal(0, hand.Angle, 0.1f);
        client.Passes(1.1);
        Assert.NotEqual(0, hand.Angle, 0.1f);

        client.Run(() => timer.Active = false);
        Assert.Equal(0, hand.Angle);
        client.Passes(2);
        Assert.Equal(0, hand.Angle);
    }
}
