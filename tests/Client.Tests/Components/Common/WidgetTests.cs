/*
 * Tests the widgets that popups and pages are put together from: bar, timer, popup animations,
 * information page, links and touch listener. Each test hangs them on the popup page of a fresh
 * client. Where something moves, the checks sit just before and just after the moment it should
 * end, so both a tween that is too short and one that is too long are caught.
 */
namespace Client.Tests.Components.Common;

public sealed class WidgetTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Node _page;

    public WidgetTests() => _page = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_progress_bar_is_never_shorter_than_nothing_nor_longer_than_all()
    {
        var filler = _page.Child("Filler");
        var bar = new ProgressBarRect(filler, 200);

        bar.Fill();
        Assert.Equal(0, filler.Size.X);
        // Nothing out of nothing must give an empty bar, not the NaN of 0 divided by 0.
        bar.SetProgress(0, 0);
        bar.Fill();
        Assert.Equal(0, filler.Size.X);
        // The second number is what is still missing, not the whole: 3 done and 1 to go fill 3/4
        // of 200, which is 150. With 3 to go it is 3/6, so 100.
        bar.SetProgress(3, 1);
        bar.Fill();
        Assert.Equal(150, filler.Size.X);
        bar.SetRequiredProgress(3);
        bar.Fill();
        Assert.Equal(100, filler.Size.X);
        // A single number is the share itself, and 1.5 is cut to 1.
        bar.SetProgress(1.5f);
        bar.Fill();
        Assert.Equal(200, filler.Size.X);
    }

    [Fact]
    public void A_timer_shows_other_things_when_it_has_ended()
    {
        var (running, ended) = (_page.Child("Running"), _page.Child("Ended"));
        var label = _client.Game.Run(() => _page.Child("Time").Label("", Letters.Body));
        var timer = new TimerView(label) { TimeActiveContents = [running], TimeEndedContents = [ended] };

        _client.Run(() => timer.Value = TimeSpan.FromSeconds(65));
        Assert.Equal(("01:05", true, false), (label.Text, running.Active, ended.Active));
        _client.Run(() => timer.Value = TimeSpan.Zero);
        Assert.Equal(("00:00", false, true), (label.Text, running.Active, ended.Active));
    }

    [Fact]
    public void A_sliding_popup_turned_about_goes_back_from_where_it_is()
    {
        var canvas = _page.Above<Canvas>()!;
        var animator = new PopupAnimator(canvas, _page, new PopupAnimator.Settings(new Vector2(0, -100), Vector2.Zero, 0.5f));
        // Reset puts the page at the hidden end of its way and takes the canvas off, without any
        // time passing.
        _client.Run(animator.Reset);
        Assert.Equal((false, -100), (canvas.Shown, _page.Anchored.Y));

        _client.Run(animator.AnimateShowing);
        _client.Passes(0.2);
        var place = _page.Anchored.Y;
        // Turned about after 0.2 of 0.5 seconds, the page must not jump to the shown place first.
        // The way back takes the full 0.5 seconds however short it is: after 0.45 the canvas is
        // still shown, after 0.55 it is gone. The canvas has to outlast the movement, or the popup
        // would vanish halfway.
        _client.Run(animator.AnimateHiding);
        Assert.Equal(place, _page.Anchored.Y);
        _client.Passes(0.45);
        Assert.True(canvas.Shown);
        _client.Passes(0.1);
        Assert.Equal((false, -100), (canvas.Shown, _page.Anchored.Y));
    }

    [Fact]
    public void A_popup_that_is_waited_for_ends_the_wait_when_it_is_there_or_gone()
    {
        var popup = _client.Game.Run(() => _page.Add(new ManualPopupScalerActivity(_page)));

        var shown = _client.Game.Run(() => popup.SetActivity(true, false, default));
        _client.Passes(0.1);
        Assert.False(shown.IsCompleted);
        _client.Passes(0.15);
        Assert.True(shown.IsCompletedSuccessfully);
        Assert.Equal(1, _page.Scale.X);
        // Going away is over within the call here, whereas coming up took between 0.1 and 0.25
        // seconds.
        Assert.True(_client.Game.Run(() => popup.SetActivity(false, false, default)).IsCompletedSuccessfully);
        Assert.Equal(0, _page.Scale.X);

        shown = _client.Game.Run(() => popup.SetActivity(true, false, default));
        // Destroying the page cancels the wait; otherwise whoever awaits the popup would hang for
        // good.
        _client.Run(_page.Destroy);
        Assert.True(shown.IsCanceled);
    }

    [Fact]
    public void An_information_page_lets_its_sections_grow_one_after_another()
    {
        var (first, second) = (_page.Child("First"), _page.Child("Second"));
        var group = _page.Add<Group>();
        var reports = new List<string>();
        var page = _client.Game.Run(() => _page.Add(new HowItWorksActivity(group, null,
            new HowItWorksSectionAnimationView(first, 0, 0.2f, Ease.Linear),
            new HowItWorksSectionAnimationView(second, 0.3f, 0.2f, Ease.Linear))));

        _client.Run(() => page.SetActivity(true, () => reports.Add("first")));
        _client.Passes(0.25);
        // The first section starts at once and takes 0.2 seconds, the second waits until 0.3, so
        // 0.25 falls into the gap between them.
        Assert.Equal((1, 0), (first.Scale.X, second.Scale.X));
        // Showing the page again before it is done starts over from nothing. The first caller's
        // report must have come by then, so that it isn't left waiting, while the second comes
        // after 0.3 + 0.2 seconds.
        _client.Run(() => page.SetActivity(true, () => reports.Add("second")));
        Assert.Equal(["first"], reports);
        Assert.Equal(0, first.Scale.X);
        _client.Passes(0.55);
        Assert.Equal(["first", "second"], reports);
        Assert.Equal((1, true), (second.Scale.X, group.Interactable));

        _client.Run(() => page.SetActivity(false));
        _client.Passes(0.2);
        Assert.Equal((0, false, false), (group.Alpha, group.Interactable, _page.Above<Canvas>()!.Shown));
    }

    [Fact]
    public void Legal_links_open_their_pages_and_others_nothing()
    {
        var opened = new List<string>();
        _client.Game.App.Opened.Subscribe(page => opened.Add(page.AbsolutePath));
        var links = _client.Game.Run(() => _page.Child("Links").Label("", Letters.Body).Node.Add<TextLinkerComponent>());

        _client.Run(() =>
        {
            links.OpenExternalLink("tos");
            links.OpenExternalLink("pp");
            // Only the known short names are opened. A full address or an empty text adds nothing
            // to the list, and doesn't throw.
            links.OpenExternalLink("http://elsewhere");
            links.OpenExternalLink("");
        });

        Assert.Equal(["/dobrix/tos.html", "/dobrix/policy.html"], opened);
    }

    [Fact]
    public void A_touch_anywhere_is_told_and_still_reaches_what_lies_there()
    {
        var (told, clicked) = (0, 0);
        var (button, own) = (_page.Child("Button").Centre(200, 200, 300), _page.Child("Own").Centre(200, 200, -300));
        _client.Run(() =>
        {
            button.Add<Button>().Clicked += () => clicked++;
            own.Add<Button>();
            var touches = _page.Add<NonBlockingRaycastInteraction>();
            // The button on the ignore list is touched in the second round below, and the count of
            // touches told stays at 1.
            touches.AddObjectToIgnoreList(own);
            touches.OnPointerDown += () => told++;
        });

        Touches(button.World);
        // Both counts rise from one touch: the listener hears it without swallowing it.
        Assert.Equal((1, 1), (told, clicked));
        Touches(own.World);
        Assert.Equal(1, told);
        Touches(new Vector2(0, 500));
        Assert.Equal((2, 1), (told, clicked));

        // Time passes between down and up, and again afterwards, so the game sees each touch as a
        // press of its own.
        void Touches(Vector2 world)
        {
            var pixel = _client.Game.View.ToPixel(world);
            _client.Game.Input.PointerDown(pixel);
            _client.Passes(0.05);
            _client.Game.Input.PointerUp(pixel);
            _client.Passes(0.3);
        }
    }
}
