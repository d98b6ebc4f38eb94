namespace Components.Events.HorseRace;

[Scene(SceneNames.Event_HorseRace)]
public sealed class HorseRaceScene() : ScreenScene(Layers.Popups)
{
    private const float CourseTop = 500;
    private const float CourseHeight = HorseRaceModel.Racers * PlayersLineView.Height;

    protected override Installer Build(Node page, Canvas canvas)
    {
        var ground = canvas.Backdrop("Ground");
        ground.Panel(HorseRacePlates.Ground);
        ground.Hit = true;
        const float Wings = HorseRacePlates.Wings;
        page.Child("LeftHills").Place(-Wings, 0, Wings, HorseRacePlates.SkyHeight).Panel(HorseRacePlates.LeftHills);
        page.Child("RightHills").Place(View.PageWidth, 0, Wings, HorseRacePlates.SkyHeight).Panel(HorseRacePlates.RightHills);
        page.Child("Sky").Place(0, 0, View.PageWidth, HorseRacePlates.SkyHeight).Picture(Art.HorseRace.Sky);
        page.Child("LeftFence").Place(-Wings - 8, 366, Wings + 8, 148).Panel(HorseRacePlates.Fence);
        page.Child("RightFence").Place(View.PageWidth, 366, Wings, 148).Panel(HorseRacePlates.Fence);
        page.Child("Fence").Place(0, 366, View.PageWidth, 130).Picture(Art.HorseRace.Fence);

        var prizes = new List<HorseRacePrizeView>();
        for (var place = 0; place < Art.HorseRace.Places.Count; place++)
            prizes.Add(page.Child($"Prize{place + 1}").Place(40 + 340 * place, 206, 320, 166).Add(new HorseRacePrizeView(place)));

        var course = page.Child("Course").Place(-Wings, CourseTop, View.PageWidth + 2 * Wings, CourseHeight);
        course.Panel(HorseRacePlates.Course);
        page.Child("Own").Place(4, CourseTop + 4, 1072, 182).Panel(HorseRacePlates.OwnLane);
        var lanes = new List<PlayersLineView>();
        for (var lane = 0; lane < HorseRaceModel.Racers; lane++)
            lanes.Add(page.Child($"Lane{lane + 1}").Place(0, CourseTop + PlayersLineView.Height * lane, View.PageWidth, PlayersLineView.Height).Add<PlayersLineView>());
        var finish = page.Child("Finish").Place(0, CourseTop, View.PageWidth, CourseHeight).Add<FinishingLineView>();

        var foot = page.Child("Foot").Fill(top: CourseTop + CourseHeight);
        foot.Child("Edge").Place(-Wings, 0, View.PageWidth + 2 * Wings, 10).Panel(HorseRacePlates.Edge);
        var winner = page.Child("Winner").Place(0, CourseTop, View.PageWidth, CourseHeight).Add<HorseRaceWinnerView>();
        var next = foot.Child("NextRace").Place(60, 30, 960, 140);
        next.Term(Captions.HorseRace.NextRace, EventRamps.Derby.Text(56), Fit.Wrap);
        var view = page.Add(new HorseRaceEventView
        {
            Head = new EventHead(page, EventRamps.Derby, Captions.HorseRace.Name),
            Prizes = prizes,
            PlayersLines = lanes,
            FinishingLine = finish,
            ProgressLabel = foot.Child("Progress").Place(90, 34, 900, 70).Label("", EventRamps.Derby.Text(46)),
            Steps = foot.Child("Steps").Place(90, 110, 900, 42),
            PlayButton = foot.Child("Play").Place(160, 196, 760, 158).PrimaryButton(Captions.Lobby.Play, 88).Sounding().ByEnter(),
            ClaimButton = foot.Child("Claim").Place(160, 196, 760, 158).PrimaryButton(Captions.Collect, 76).With(Art.Icons.Gift).Sounding().ByEnter(),
            Winner = winner,
            NextRace = next,
            NextRaceButton = foot.Child("Go").Place(160, 196, 760, 158).PrimaryButton(Captions.HorseRace.Go, 76).Sounding().ByEnter(),
        });
        var ended = canvas.Node.Child("Ended").Fill().Add<HorseRaceEndedPopupView>();
        return new EventHorsesInstaller(view, ended);
    }
}

public sealed class EventHorsesInstaller(HorseRaceEventView view, HorseRaceEndedPopupView ended) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Instance(ended);
        bind.Single<EventHorseRacePresenter>().AsInterfaces();
        bind.Single<HorseRaceModel>();
        bind.Single<HorseRaceCache>();
        bind.Single<EventInfo<IEventHorseRaceHowItWorksSequence>>().With(SceneNames.Event_HorseRace_Info, PersistentStorageKeys.Event_HorseRace_DidShowInfo);
        bind.EventSequence<IEventHorseRaceSequence, HorseRaceMainSequenceChain, HorseRaceActionSource, HorseRaceAction>(back: HorseRaceAction.Back);
    }
}

[Scene(SceneNames.Event_HorseRace_Info)]
public sealed class EventHorseRaceInfoScene() : EventInfoScene<IEventHorseRaceHowItWorksSequence, EventHorseRaceInfoSequence>(
    EventRamps.Derby,
    Captions.HorseRace.Name,
    (Art.HorseRace.Horse, Captions.HorseRace.Step1),
    (Art.Icons.Trophy, Captions.HorseRace.Step2),
    (Art.Icons.Gift, Captions.HorseRace.Step3));

public sealed class EventHorseRaceInfoSequence : EventInfoSequence, IEventHorseRaceHowItWorksSequence;
