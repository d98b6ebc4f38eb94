namespace Components.Events.Elevator;

[Scene(SceneNames.Event_Elevator)]
public sealed class EventElevatorScene() : ScreenScene(Layers.Popups)
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        canvas.Backdrop("Night").Panel(ElevatorPlates.Night);
        canvas.Backdrop("Night").Hit = true;
        var tower = page.Child("Tower").Fill(-ElevatorPlates.Wings, 0, -ElevatorPlates.Wings, 0);
        page.Child("LeftWing").Fill(-ElevatorPlates.Wings, 0, View.PageWidth, 0).Panel(ElevatorPlates.LeftWing);
        page.Child("RightWing").Fill(View.PageWidth, 0, -ElevatorPlates.Wings, 0).Panel(ElevatorPlates.RightWing);
        page.Child("HeadShade").Fasten(Anchors.Top, 0, -165, View.PageWidth + 2 * ElevatorPlates.Wings, 330).Panel(ElevatorPlates.Head);
        page.Child("FootShade").Fasten(Anchors.Bottom, 0, 165, View.PageWidth + 2 * ElevatorPlates.Wings, 330).Panel(ElevatorPlates.Foot);

        var ride = page.Child("Ride").PlaceLow(50, 70, 530, 150).PrimaryButton(Captions.Elevator.Ride, 54).With(Art.Icons.Advert).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        var wait = ride.Node.Child("Wait").Fasten(Anchors.Top, 0, 4, 230, 56);
        var offer = page.Child("Offer").PlaceLow(602, 70, 428, 150).PushButton(Ramp.Purple, Captions.Elevator.AllFloors, 40).With(Art.Icons.Gift).Sounding();
        var view = page.Add(new EventElevatorView
        {
            Tower = tower,
            Head = new EventHead(page, EventRamps.Lift, Captions.Elevator.Name, closes: true),
            WatchAdsButton = ride,
            WatchAdsCooldown = wait,
            WatchAdsCooldownLabel = wait.TimerPill(34),
            PurchaseButton = offer,
            Benefit = Badge.On(offer.Node, height: 54),
        });
        return new EventElevatorInstaller(view);
    }
}

public sealed class EventElevatorInstaller(EventElevatorView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<EventElevatorRewardsPresenter>().AsInterfaces();
        bind.Hears<HandleEventElevatorLevelRewardCommand>();
        bind.Single<EventElevatorWatchAdSequence>();
        bind.Single<EventInfo<IEventElevatorInfoSequence>>().With(SceneNames.Event_Elevator_Info, PersistentStorageKeys.Event_Elevator_DidShowInfo);
        bind.EventSequence<IEventElevatorRewardsSequenceChain, EventElevatorSequence, ElevatorRewardsActionSource, ElevatorActions>(back: ElevatorActions.Close);
    }
}

[Scene(SceneNames.Event_Elevator_Info)]
public sealed class EventElevatorInfoScene() : EventInfoScene<IEventElevatorInfoSequence, EventElevatorInfoSequence>(
    EventRamps.Lift,
    Captions.Elevator.Name,
    (Art.Elevator.Boy, Captions.Elevator.Step1),
    (Art.Icons.Chips, Captions.Elevator.Step2),
    (Art.Icons.Gift, Captions.Elevator.Step3));

public sealed class EventElevatorInfoSequence : EventInfoSequence, IEventElevatorInfoSequence;
