/*
 * Drives small views shared by several screens (score label, progress bar, request button, avatar,
 * lock, offer texts, chest list, turning die, result widget) and checks what a player would see.
 * xUnit builds a new instance for each test, so each has its own client and an empty popup page of
 * the login scene. Add hangs the view under test on that page. Calls then go through the client's
 * Run, and Passes moves the time on, so a check made between the two sees what the call itself
 * did, before an animation had time to run.
 */
using System.Text.Json;
using Protocol;

namespace Client.Tests.Components.Common;

public sealed class SharedViewTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Node _page;

    public SharedViewTests() => _page = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_higher_score_is_counted_up_to_and_any_other_shown_at_once()
    {
        var text = Add(node => node.Label("", Letters.Number));
        var score = Add(node => node.Add(new AnimatedScoreLabel(text)));

        _client.Run(() => score.SetScore(300));
        _client.Passes(0.05);
        _client.Run(() => score.SetScore(500));
        // The label is still empty 0.05 seconds after the first score, and the second call writes
        // nothing by itself either. 0.12 seconds later the text stands at 500, though 500 is more
        // than 300: a score that was never written isn't counted up from.
        Assert.Equal("", text.Text);
        _client.Passes(0.12);
        Assert.Equal("500", text.Text);

        _client.Run(() => score.SetScore(700));
        _client.Passes(0.3);
        // 0.3 seconds into the way from 500 to 700 the number is strictly between the two and the
        // label is swollen by a little over 9 percent. Half a second later both must have settled,
        // the scale at exactly 1.
        Assert.InRange(int.Parse(text.Text), 501, 699);
        Assert.InRange(text.Node.Scale.X, 1.09f, 1.0961f);
        _client.Passes(0.5);
        Assert.Equal(("700", 1), (text.Text, text.Node.Scale.X));

        _client.Run(() => score.SetScore(650));
        _client.Passes(0.12);
        Assert.Equal("650", text.Text);
        // No time passes between the reset and the check, so the 0 has to be written within the
        // call.
        _client.Run(score.ResetScore);
        Assert.Equal("0", text.Text);
    }

    [Fact]
    public void A_progress_bar_that_does_not_move_is_there_within_the_call()
    {
        var bar = Add(node => node.Centre(400, 40).Add(new ProgressBar(Ramp.Gold) { MinProgressToShow = 0.05f, FillingSpeed = 0.5 }));
        var ends = 0;

        _client.Run(() => bar.SetProgress(0.5f, () => ends++));
        // The filler of a bar 400 wide is 390 long when full, so half is 195. Without animation
        // the callback has already come when the call returns.
        Assert.Equal((1, 195), (ends, bar.Bar.Filler.Size.X));
        _client.Run(() => bar.SetProgress(1, () => ends++, animate: true));
        _client.Passes(0.4);
        // Still the one end of the first call: the animated half is under way after 0.4 seconds
        // and over after 0.6, and its callback comes only then.
        Assert.Equal(1, ends);
        _client.Passes(0.2);
        Assert.Equal((2, 390), (ends, bar.Bar.Filler.Size.X));
        // A new width acts at once on a full bar, with the same 10 taken off: 210 gives 200.
        _client.Run(() => bar.SetWidth(210));
        Assert.Equal(200, bar.Bar.Filler.Size.X);
        // 0.04 is below the MinProgressToShow of 0.05, so the filler is switched off instead of
        // being drawn as a sliver.
        _client.Run(() => bar.SetProgress(0.04f));
        Assert.False(bar.Bar.Filler.Active);
    }

    [Theory]
    [InlineData(RequestAnimatedButton.ButtonStates.Idle, true, false)]
    [InlineData(RequestAnimatedButton.ButtonStates.Requesting, false, true)]
    [InlineData(RequestAnimatedButton.ButtonStates.Inactive, false, false)]
    public void A_request_button_can_be_pressed_only_when_nothing_is_under_way(RequestAnimatedButton.ButtonStates state, bool usable, bool busy)
    {
        var button = Add(node => node.Centre(300, 100).PushButton(Ramp.Green, "", 40).Node.Add<RequestAnimatedButton>());
        // Each state is entered from each state, itself included, so nothing left over from the
        // one before may show in the button.
        foreach (var before in Enum.GetValues<RequestAnimatedButton.ButtonStates>())
        {
            _client.Run(() => button.State = before);
            _client.Run(() => button.State = state);
            Assert.Equal((usable, busy), (button.Button.Interactable, button.Button.Busy));
        }
    }

    [Fact]
    public void An_avatar_wears_the_frame_of_its_league_and_a_rank_from_one_on()
    {
        var avatar = Add(node => node.Centre(200, 200).Add<AvatarWithFrameView>());
        var frame = avatar.Node.Find("Frame")!.Need<Image>();

        _client.Run(() => avatar.SetLeague(3));
        // The number in the picture's name is one above the league's: league 3 wears frame 4. The
        // numbers -1 and 8 have no frame and fall back to the plain ring.
        Assert.Same(_client.Game.Pictures["leagues/frame-4-gold"], frame.Sprite);
        foreach (var nowhere in new[] { -1, 8 })
        {
            _client.Run(() => avatar.SetLeague(nowhere));
            Assert.Same(Plates.AvatarRing, frame.Sprite);
        }
        _client.Run(() => avatar.SetLeagueRank(7));
        Assert.Equal((true, "7"), (avatar.Node.Find("Plate")!.Active, avatar.Frame.Rank.Text));
        // Rank 0 means no rank. It has to take away the plate that rank 7 has just brought up.
        _client.Run(() => avatar.SetLeagueRank(0));
        Assert.False(avatar.Node.Find("Plate")!.Active);
        // Having no picture comes first on purpose: the one set afterwards must be active again,
        // not only assigned.
        _client.Run(() => avatar.SetAvatar((Sprite?)null));
        _client.Run(() => avatar.SetAvatar(Sprite.Plain));
        Assert.True(avatar.Frame.Picture.Node.Active && avatar.Frame.Picture.Sprite == Sprite.Plain);
    }

    [Fact]
    public void A_lock_follows_its_feature_and_shows_once_how_it_opens()
    {
        var feature = new Feature(FeatureType.VipClub) { UnlockLevel = 4 };
        var picture = Add(node => node.Picture(Sprite.Plain));
        var changes = new List<bool>();
        var cover = Add(node => node.Centre(300, 300).Lock());
        var whole = Add(node => node.Add(new CompositeLockerView(cover, new LockerGrayscaleGraphic(picture))));
        whole.OnLockedStateChanged += changes.Add;
        // From here on the feature drives the lock: TriggerUnlock reaches the cover and the greyed
        // picture through the composite.
        _client.Run(() => feature.Locks(whole));
        var group = cover.LockerGroup;

        Tells(unlocked: false, animate: false);
        Assert.Equal(("Opens at level 4", 1, true, 1), (cover.Label.Text, group.Alpha, group.TakesInput, picture.Node.Need<Tone>().Grey));

        Tells(unlocked: true, animate: true);
        // The same state told again, this time without animation, must not cut short the opening
        // that is running. Half a second later the group is still opaque and the padlock still
        // plays, though touches already go through.
        Tells(unlocked: true, animate: false);
        _client.Passes(0.5);
        Assert.Equal((1, false, Figures.Padlock.Unlock), (group.Alpha, group.TakesInput, cover.Padlock.Playing));
        _client.Passes(1);
        Assert.Equal((0, 0), (group.Alpha, picture.Node.Need<Tone>().Grey));
        // The value handed over is whether it is locked. Three calls make two entries, as the
        // repeated unlocking changes nothing.
        Assert.Equal([true, false], changes);

        void Tells(bool unlocked, bool animate) => _client.Run(() => feature.TriggerUnlock(new FeatureUnlockData(unlocked, animate)));
    }

    [Fact]
    public void An_offer_writes_what_the_servers_parameters_say()
    {
        var parameters = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>("""
            {"Prices": {"USD": 1.99, "RUB": 179}, "Old": {"RUB": 449}, "Deal": "60%", "Chips": 25000, "Gold": 9999, "Term": "offers/starter", "Few": 3}
            """)!;
        var texts = Enumerable.Range(0, 8).Select(_ => Add(node => node.Label("as built", Letters.Body))).ToArray();
        // A text whose parameter is missing or unusable keeps what it was built with: "60%" is no
        // number for KMBText, and a format without arguments isn't filled in. 9999 is still
        // written in full, while 25000 becomes 25K. The localized text finds its key as Term plus
        // postfix, "offers/starter_text", and takes its arguments in the order listed, so Few
        // lands before the word chips.
        var content = Add(node => node.Add(new ConfigurableContent(
            new FormatText(texts[0], "-{0} {1}", new ArgFromParameter("Deal"), new CurrencyArg("Prices")),
            new FormatText(texts[1], "{0}"),
            new KMBText(texts[2], "Chips"),
            new KMBText(texts[3], "Gold"),
            new KMBText(texts[4], "Deal"),
            new LocalizableFormatText(texts[5], "nothing", new ArgFromParameter("Few"), new ArgFromParameter("Gold"), new ArgFromParameter("Chips"))
            {
                FormatLocalizationKeyAddress = "Term", FormatPostfix = "_text",
            },
            new LocalizableFormatText(texts[6], "nothing"),
            new RawText(texts[7], "Nothing"))));

        _client.Run(() => content.Setup(parameters));

        Assert.Equal(["-60% $1.99", "as built", "25K", "9999", "as built", "3 chips, 9\u00a0999 gold, 25\u00a0000 power dice", "as built", "as built"], texts.Select(text => text.Text));
        Assert.True(content.DidLoadDependencies);
    }

    [Fact]
    public void The_chests_of_a_duel_are_listed_the_best_above()
    {
        var popup = Add(node => node.Add<ChestsMiniPopupView>());
        var rows = popup.Node.Children.Where(child => child.Name == "Chest").ToArray();

        _client.Run(() => popup.SetupChests([new(500, "wooden"), new(1500, "silver")]));
        // Two chests in three rows leave the top row empty, as the list is filled from the bottom.
        // They are given with the lower score first and shown with the higher one above.
        Assert.Equal([false, true, true], rows.Select(row => row.Active));
        Assert.Equal(["1500 pts", "500 pts"], rows[1..].Select(row => row.Find("Score")!.Need<Label>().Text));
        Assert.False(popup.Node.Find("NoRoom")!.Active);
        _client.Run(() => popup.SetupChests([]));
        Assert.All(rows, row => Assert.False(row.Active));
        Assert.True(popup.Node.Find("NoRoom")!.Active);

        _client.Run(popup.Show);
        _client.Passes(0.5);
        Assert.Equal((true, 1), (popup.IsShown, popup.Node.Scale.X));
        _client.Run(() => popup.HideAndShowAtPosition(new Vector2(10, 20)));
        // Within the call the popup is already at its new place and shrunk to nothing, so it can't
        // be seen jumping there. Hide then comes while it is about to grow again, and has to win.
        Assert.Equal((0, new Vector2(10, 20)), (popup.Node.Scale.X, popup.Node.World));
        _client.Run(popup.Hide);
        _client.Passes(0.5);
        Assert.Equal((false, 0), (popup.IsShown, popup.Node.Scale.X));
    }

    [Fact]
    public void A_body_turns_with_the_finger_and_coasts_for_two_seconds()
    {
        _client.Game.Catalogue.Register(typeof(DieModel).Assembly);
        var place = Add(node => node.Centre(600, 600).Add<DiceSwitcher>());
        var die = _client.Game.Run(() => new Node("Die").Add(new Showcase()));
        _client.Run(() => place.SetDice(die.Node));
        var input = _client.Game.Input;
        var at = _client.Game.View.ToPixel(place.Node.World);

        input.PointerDown(at);
        // A frame follows each move, so the die gets the 50 pixels as ten steps of 5, as from a
        // real finger.
        for (var i = 1; i <= 10; i++)
        {
            input.PointerMove(at + new Vector2(i * 5, 0));
            _client.Frame();
        }
        // The side that faced the player has moved to the right.
        var front = Vector3.Transform(Vector3.UnitZ, die.Turn);
        // A level drag may turn the die about the upright axis only, hence the Y close to 0.
        Assert.True(front.X > 0.1f && MathF.Abs(front.Y) < 0.01f);
        input.PointerUp(at + new Vector2(50, 0));
        _client.Frame();
        var turn = die.Turn;
        _client.Passes(0.5);
        Assert.True(Angle(die.Turn, turn) > 0.2f);
        _client.Passes(1.6);
        turn = die.Turn;
        _client.Passes(0.5);
        // 2.1 seconds after the finger has left, half a second more turns the die by less than
        // 0.01, yet not by nothing.
        Assert.InRange(Angle(die.Turn, turn), 0.0001f, 0.01f);

        // The dot product is the cosine of half the angle: 0.995 gives 0.1, and so a turn of 0.2
        // radians. Abs is there because a quaternion and its negative are the same turn, and Min
        // because rounding just above 1 would make Acos return NaN.
        static float Angle(Quaternion a, Quaternion b) => 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(a, b))));
    }

    [Fact]
    public void A_widget_on_the_result_screen_slides_in_and_makes_room_for_the_next()
    {
        var root = Add(node => node.Add<WidgetRoot>());
        var template = new Template<Visitor>("Visitor", node => node.Add(new Visitor
        {
            InitialPositionAnimation = new(0, 0.2f, new Vector2(0, -500), Ease.InCubic),
            FinalPositionAnimation = new(0, 0.2f, Vector2.Zero, Ease.OutCubic),
        }));
        var first = _client.Game.Run(() => root.InstantiateWidgetAs(template));
        // A new widget is inactive until its owner resets it and switches it on, which the next
        // step does in that order.
        Assert.False(first.Node.Active);
        _client.Run(() =>
        {
            first.ResetWidget();
            first.Node.Active = true;
        });

        var shown = _client.Game.Run(() => first.Show(default));
        _client.Passes(0.1);
        Assert.Equal(0, first.Played);
        var hidden = _client.Game.Run(() => first.Hide(default));
        // Hiding halfway through the 0.2 second slide ends the wait for Show as a success, not as
        // a cancellation. The widget's own animation is then skipped, so Played stays 0.
        Assert.True(shown.IsCompletedSuccessfully);
        _client.Awaits(hidden);
        Assert.Equal((0, -500), (first.Played, first.Node.Anchored.Y));
        _client.Awaits(_client.Game.Run(() => first.Show(default)));
        Assert.Equal((1, 0), (first.Played, first.Node.Anchored.Y));

        _client.Run(() => root.InstantiateWidgetAs(template));
        // The root holds one widget at a time: making the second destroys the first.
        Assert.True(first.Node.IsDestroyed);
        Assert.Single(root.Node.Children);
    }

    /// <summary>
    /// Builds inside the game's Run, on a new child of the page for each call, so pieces of one
    /// test don't share a node.
    /// </summary>
    private T Add<T>(Func<Node, T> build) => _client.Game.Run(() => build(_page.Child("Piece")));

    private sealed class Visitor : AbstractWidgetView
    {
        public int Played { get; private set; }

        /// <summary>
        /// Counts its calls and ends at once, so Show takes no longer than the slide before it.
        /// </summary>
        protected override Task WidgetAnimation(CancellationToken token)
        {
            Played++;
            return Task.CompletedTask;
        }
    }
}
