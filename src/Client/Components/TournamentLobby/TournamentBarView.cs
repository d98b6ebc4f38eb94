namespace Components.TournamentLobby;

/// <summary>The lobby's lower bar while the tournaments are looked through: "Play", and what it costs.</summary>
public sealed class TournamentBarView : Component
{
    public const float Height = 264;

    private Label _bet = null!;
    private BetCurrencyView _currency = null!;

    public PushButton Play { get; private set; } = null!;

    public void SetBet(SetTournamentBarBetSignal bet)
    {
        _bet.Number(bet.Bet);
        _currency.SetType((RewardType)bet.Currency);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.BottomBar);
        Node.Hit = true;
        Play = Node.Child("Play").Centre(760, 190, 0, 2).Add(new PushButton(Ramp.Green) { Glints = true }).Sounding(Sounds.ButtonPlasticClick).ByEnter().Costly();
        var face = Play.Face.Child("Words").Centre(700, 180);
        face.IgnoresLayout = true;
        face.Child("Caption").Centre(680, 110, 0, 30).Term(Captions.Lobby.Play, Ramp.Green.Text(96)).UpperCase = true;
        var pill = face.Child("Price").Centre(300, 60, 0, -50);
        pill.Panel(Plates.Pill);
        _currency = new BetCurrencyView(pill.Child("Currency").Fasten(Anchors.Left, 30, 0, 66, 66).Picture((Sprite?)null));
        _bet = pill.Child("Bet").Fill(60, 0, 20, 4).Label("", Letters.NumberOnDark.Sized(42));
    }
}
