namespace Components.Events.PiggyBank;

[Scene(SceneNames.Event_Popup_PiggyBank)]
public sealed class PiggyBankPopupScene() : PopupScene(936, PiggyBankPopupView.Height, up: -33)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var sky = popup.Child("Sky").Place(26, 28, 884, 480);
        sky.Panel(PiggyBankPlates.Sky);
        var gold = sky.Child("Gold").Fill();
        gold.Panel(PiggyBankPlates.Gold);
        var light = sky.Child("Light").Fill(3);
        light.Add(new Clip { Radius = 42 });
        light.Child("Rays").Centre(1300, 1300, 0, -20).Rays().Alpha = 0.7f;
        gold.Child("Glow").Centre(880, 470).Panel(Plates.Glow);
        Die(sky, "LeftDie", 40, 300, 108);
        Die(sky, "LeftSmallDie", 124, 378, 76);
        Die(sky, "RightDie", 732, 290, 116);
        Die(sky, "RightSmallDie", 684, 374, 80);

        // It stands on the ribbon's upper edge and reaches out of the sheet; it swells from its feet.
        var pig = popup.Child("Pig").Place(-12, -474, 960, 960);
        pig.MovePivot(new Vector2(0.5f, 1 - 422f / 480));
        var figure = pig.Figure(Figures.Pig.File, Figures.Pig.Idle);
        popup.Child("Ribbon").Place(137, 456, 662, 124).Ribbon(Ramp.Coral, Captions.PiggyBank.Name, 68);

        var bar = popup.Child("Bar").Place(76, 762, 784, 76);
        var filling = bar.Add(new Bar(EventRamps.PiggyBank));
        var notch = bar.Child("Notch").Fasten(Anchors.Left, 0, 0, 12, 100);
        notch.Panel(PiggyBankPlates.Notch);
        var counter = bar.Child("Counter").Fasten(Anchors.Left, 0, 0, 130, 130);
        counter.Panel(PiggyBankPlates.Counter);
        counter.Child("Die").Centre(70, 70, 0, 20).Picture(Art.Icons.PowerDie);
        var purchased = popup.Child("Purchased").Place(60, 640, 816, 420);
        purchased.Child("Bought").Place(0, 10, 816, 90).Term(Captions.PiggyBank.Bought, Letters.Heading.Sized(58));
        purchased.Child("Next").Place(60, 112, 696, 130).Term(Captions.PiggyBank.Next, Letters.Body.Sized(42).In(Ink.CocoaSoft), Fit.Wrap);
        var pill = popup.Child("TimeLeft").Fasten(Anchors.Bottom, 0, 4, 270, 62);
        var over = popup.Child("Over").Fasten(Anchors.Bottom, 0, -92, 800, 62);
        over.Term(Captions.Events.Over, Letters.HeadingOnDark.Sized(40));

        var purchase = popup.Child("Break").Place(66, 956, 804, 150).PushButton(Ramp.Green, "", 66).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        var view = new PiggyBankPopupView
        {
            Popup = popup,
            Pig = figure,
            Bar = filling,
            Notch = notch,
            Counter = counter,
            CurrentLabel = counter.Child("Count").Centre(120, 54, 0, -30).Label("", Ramp.Purple.Text(42)),
            MinLabel = bar.Child("Least").Fasten(Anchors.BottomLeft, 0, -46, 120, 46).Label("", Letters.Word),
            MaxLabel = bar.Child("Most").Fasten(Anchors.BottomRight, -38, -46, 120, 46).Label("", Letters.Word),
            Description = popup.Child("Description").Place(60, 616, 816, 104).Label("", Letters.Body.Sized(38).In(Ink.CocoaSoft), Fit.Wrap),
            CloseButton = popup.CloseButton().Sounding(),
            InfoButton = popup.Child("Info").Fasten(Anchors.TopLeft, 24, -24, 92, 92).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(),
            PurchaseButton = purchase,
            Timer = popup.Add(new TimerView(pill.TimerPill(38)) { TimeActiveContents = [pill], TimeEndedContents = [over] }),
            PurchasedContent = purchased,
            Gold = gold,
            Sparkle = popup.Child("Sparkle").Place(118, -160, 700, 700).Figure(Figures.Sparkle.File, Figures.Sparkle.Loop).Node,
            MoreThanInShop = Badge.On(purchase.Node, height: 62),
            Dice = popup.Child("Dice").Centre(0, 0, 0, 320),
        };
        return new EventPiggyBankInstaller(view);
    }

    private static void Die(Node sky, string name, float x, float y, float size) => sky.Child(name).Place(x, y, size, size).Picture(Art.Icons.PowerDie);
}

public sealed class EventPiggyBankInstaller(PiggyBankPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<EventPiggyBankPresenter>().AsInterfaces();
        bind.Single<EventInfo<IEventPiggyBankInfoSequence>>().With(SceneNames.Event_Popup_PiggyBank_Info, "Event_PiggyBank_DidShowInfo");
        bind.EventSequence<IEventPiggyBankSequenceChain, PiggyBankSequence, EventPiggyBankActionSource, PiggyBankActions>(back: PiggyBankActions.Close);
    }
}
