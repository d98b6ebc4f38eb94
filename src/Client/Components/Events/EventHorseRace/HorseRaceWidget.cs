using Components.GameOver;

namespace Components.Events.HorseRace
{
    /// <summary>On the result: the player's horse, and how far it is with this duel.</summary>
    public sealed class HorseRaceWidget : AbstractWidgetView
    {
        public const float Width = 700;
        public const float Height = 84;

        private static readonly Vector2[] _flyValuePositions = [new(60, 80), new(0, 0)];

        private Puppet _horse = null!;
        private Label _progressLabel = null!;
        private Label _flyingLabel = null!;
        private Progress _cachedProgress;

        public void SetHorseRaceData(Progress progress, int horse)
        {
            _horse.Skin = Figures.Horse.Skins[horse];
            _horse.Play(Figures.Horse.Run, loop: true);
            _cachedProgress = progress;
            Count(progress.IsComplete ? progress.Current : progress.Current - 1);
        }

        public override void ResetWidget()
        {
            base.ResetWidget();
            _flyingLabel.Node.Scale = Vector2.Zero;
            _flyingLabel.Node.Anchored = _flyValuePositions[0];
            _flyingLabel.Alpha = 0;
        }

        protected override void Joined()
        {
            Node.Panel(Plates.Card(EventRamps.Derby));
            _horse = Node.Child("Horse").Fasten(Anchors.Left, 96, 18, 180, 150).Figure(Figures.Horse.File, Figures.Horse.Run);
            Node.Child("Name").Fill(180, 6, 248, 12).Term(Captions.HorseRace.Name, EventRamps.Derby.Text(40)).Align = Align.Left;
            var counter = Node.Child("Counter").Fasten(Anchors.Right, -124, 0, 190, 90);
            _progressLabel = counter.Child("Progress").Fill().Label("", EventRamps.Derby.Text(52));
            _flyingLabel = counter.Child("Flying").Centre(120, 80).Label("+1", Ramp.Gold.Text(60));
            ResetWidget();
        }

        protected override async Task WidgetAnimation(CancellationToken token)
        {
            if (_cachedProgress.IsComplete)
                return;
            var flying = _flyingLabel.Node;
            await new Timeline()
                .At(0, _flyingLabel.FadeTo(1, 0.15))
                .At(0, flying.ScaleTo(1, 0.3).Ease(Ease.OutBack))
                .At(0.6, flying.MoveTo(_flyValuePositions[1], 0.25).Ease(Ease.InCubic))
                .Call(0.85, () => Count(_cachedProgress.Current))
                .At(0.85, _flyingLabel.FadeTo(0, 0.12))
                .At(0.85, _progressLabel.Node.ScaleTo(1, 0.25).FromLater(new Vector2(1.35f)).Ease(Ease.OutQuad))
                .On(Node).Done(token, StopAt.End);
        }

        private void Count(int done) =>
            _progressLabel.Text = _cachedProgress.IsComplete ? GameLoop.Current.Terms.Text(Captions.HorseRace.Finished) : $"{done}/{_cachedProgress.Required}";
    }

    /// <summary>Once for each duel that has moved the horse.</summary>
    public sealed class TryShowHorseRaceWidgetCommand(HorseRaceSharedModel race, OwnHorse horse, WidgetRoot root) : ITryShowWidgetCommand
    {
        private const float Hidden = 1400;
        private const float Up = 10;

        private static readonly Template<HorseRaceWidget> _widget = new(nameof(HorseRaceWidget), node =>
            node.Centre(HorseRaceWidget.Width, HorseRaceWidget.Height).Add(new HorseRaceWidget
            {
                InitialPositionAnimation = new(0, 0.25f, new Vector2(-Hidden, Up), Ease.InCubic),
                FinalPositionAnimation = new(0, 0.45f, new Vector2(0, Up), Ease.OutBack),
            }));

        public async Task Execute(CancellationToken token)
        {
            if (!race.NeedToShowWidget)
                return;
            race.NeedToShowWidget = false;
            var widget = root.InstantiateWidgetAs(_widget);
            widget.Node.Active = true;
            widget.SetHorseRaceData(race.Progress, horse.Id);
            await widget.Show(token);
        }
    }
}

namespace Components.GameOver
{
    public sealed partial class GameOverDuelGameInstaller
    {
        partial void InstallHorseRace(Bindings bind) => bind.Single<Events.HorseRace.TryShowHorseRaceWidgetCommand>().AsInterfaces();
    }
}
