using GameUI;

namespace Game.Tutorial;

/// <summary>What draws the eye: gold frames round things on the table, and a hand that presses one of them.</summary>
public sealed class TutorialElementsView
{
    private const float HandSize = 190;
    private const float Way = 50;
    private const double HalfRound = 0.5;

    /// <summary>Where the finger ends, in shares of the picture from its lower left.</summary>
    private static readonly Vector2 _fingertip = new(0.44f, 0.88f);

    private readonly Dictionary<FramedObject, Image[]> _frames;
    private readonly Dictionary<HandPosition, (Node Thing, Vector2 Place)> _handPositions;
    private readonly Node _hand = new("Hand");
    private Tween? _press;

    public TutorialElementsView(TableViews table)
    {
        var (cup, roll, bank) = (table.ThrowArea.CupButton.Node, table.Screen.RollButton.Node, table.Screen.CollectButton.CollectButton.Node);
        _frames = new()
        {
            [FramedObject.Scoreboard] = [Frame(table.Places.LocalScores)],
            [FramedObject.Combinations] = [Frame(table.Places.OpponentScores)],
            [FramedObject.Collect] = [Frame(bank)],
            [FramedObject.Cup] = [cup.Child("TutorialFrame").Centre(330, 330).Panel(Plates.HintCircle), Frame(roll)],
        };
        _handPositions = new()
        {
            [HandPosition.Collect] = (bank, new Vector2(96, -14)),
            [HandPosition.Cup] = (cup, new Vector2(0, -20)),
            [HandPosition.ButtonConfirm] = (table.Screen.DobrixButtonsPopup.EndRoundButton, new Vector2(170, -30)),
        };
        _hand.Centre(HandSize, HandSize);
        _hand.Pivot = _fingertip;
        _hand.Picture(Art.Icons.Hand);
        SetFrames(FramedObject.None);
    }

    public void SetFrames(FramedObject framed)
    {
        foreach (var (thing, frames) in _frames)
            foreach (var frame in frames)
            {
                frame.Alpha = thing == framed ? 1 : 0;
                // A click beside the cup, but within its ring, is meant for the cup.
                frame.Node.Hit = thing == framed && thing == FramedObject.Cup;
            }
    }

    /// <summary>What stands in the frame, where it is one thing.</summary>
    public Node? Framed(FramedObject framed) => _frames.GetValueOrDefault(framed) is [var frame] ? frame.Node.Parent : null;

    public void SetHand(HandPosition position)
    {
        _press?.Stop();
        var (thing, place) = _handPositions.GetValueOrDefault(position);
        _hand.SetParent(thing, keepPlace: false);
        if (thing == null)
            return;
        // It comes from below and presses with its tip.
        _press = new Timeline()
            .Then(_hand.MoveTo(place, HalfRound).From(place - new Vector2(0, Way)))
            .With(_hand.ScaleTo(0.85f, HalfRound).From(Vector2.One))
            .Then(_hand.ScaleTo(1, HalfRound))
            .On(_hand).Loop(Tween.Endless);
    }

    /// <summary>Behind all that stands on the thing.</summary>
    private static Image Frame(Node thing)
    {
        var frame = thing.Child("TutorialFrame").Fill(-14);
        frame.Index = 0;
        return frame.Panel(Plates.HintFrame);
    }
}
