using System.Text.Json;
using Components.Common;

namespace Components.Banners;

/// <summary>One banner of the carousel.</summary>
/// <param name="Address">Of its template in the catalogue.</param>
/// <param name="Content">Fills its texts.</param>
/// <param name="Press">What a click on it does.</param>
public sealed record SmallBanner(string Address, IReadOnlyDictionary<string, JsonElement> Content, ILive<int> TimeLeft, Action Press);

/// <summary>
/// The lobby's banners, one at a time. Every few seconds the next one comes by itself, to the last one and back, as long as
/// somebody is there to see it.
/// </summary>
/// <param name="otherwise">Stands there while there are none.</param>
public sealed class LobbyBannersView(Node otherwise) : Component
{
    private const float PageWidth = View.PageWidth;
    private const double ScrollDelay = 5;

    /// <summary>How much short of half a page a pull still turns it.</summary>
    private const float Eagerness = 380;

    private readonly List<Page> _pages = [];
    private readonly List<Page> _loaded = [];
    private CancellationTokenSource? _rest;
    private Node _row = null!;
    private ScrollView _scroll = null!;
    private ScrollLeaperComponent _leaper = null!;
    private IndexCatcher _catcher = null!;
    private DotIndexingView _dots = null!;
    private bool _forward = true;

    /// <summary>Banners that are there already stay as they are.</summary>
    public void Show(IReadOnlyList<SmallBanner> banners)
    {
        foreach (var gone in _pages.Where(page => !banners.Contains(page.Banner)).ToArray())
        {
            _pages.Remove(gone);
            gone.Dispose();
        }
        foreach (var (index, banner) in banners.Index())
        {
            if (_pages.FindIndex(page => page.Banner == banner) is >= 0 and var known)
            {
                var page = _pages[known];
                _pages.RemoveAt(known);
                _pages.Insert(index, page);
                continue;
            }
            var added = new Page(banner, _row.Child(banner.Address[(banner.Address.LastIndexOf('/') + 1)..]));
            _pages.Insert(index, added);
            added.Load(ResetViewComponents);
        }
        ResetViewComponents();
    }

    protected override void Joined()
    {
        var window = Node.Child("Window").Place(Node.Size.X / 2 - PageWidth / 2, 0, PageWidth, LobbyBanner.Height);
        window.Add<Clip>();
        _row = window.Child("Row");
        (_row.Anchors, _row.Pivot) = (new Anchors(0, 0, 0, 1), new Vector2(0, 0.5f));
        _scroll = window.Add(new ScrollView(_row) { Horizontal = true, Vertical = false });
        _catcher = window.Add(new IndexCatcher(_scroll, window) { ShiftAmplifier = Eagerness });
        _leaper = window.Add(new ScrollLeaperComponent(_scroll, window) { MovementDuration = 0.6, VelocityThreshold = 1500 });
        _dots = Node.Child("Dots").Place(0, LobbyBanner.Height + 16, Node.Size.X, 30).Add<DotIndexingView>();
        _catcher.OnIndexChange += index =>
        {
            _leaper.SetCurrentIndex(index);
            _dots.MoveToPosition(index);
        };
        _scroll.DragBegan += () => Token.End(ref _rest);
        _leaper.OnIndexChange += _ => RestartAutoScroll();
        ResetViewComponents();
    }

    protected override void On() => RestartAutoScroll();
    protected override void Off() => Token.End(ref _rest);

    protected override void Destroyed()
    {
        foreach (var page in _pages)
            page.Dispose();
    }

    private void RestartAutoScroll()
    {
        if (_loaded.Count > 1 && IsOn)
            AutoScroll(GameLoop.Current, Token.Renew(ref _rest)).Detach();
        else
            Token.End(ref _rest);
    }

    private async Task AutoScroll(GameLoop game, CancellationToken token)
    {
        do
            await game.Clock.Seconds(ScrollDelay, token);
        while (game.Input.IsLeftAlone || !Node.IsSeen);
        var index = Math.Max(0, _catcher.CurrentIndex);
        _forward = index == 0 || (_forward && index < _loaded.Count - 1);
        _leaper.ScrollTo(index + (_forward ? 1 : -1));
    }

    /// <summary>Only what has loaded has a page. Whoever has turned on from the first one stays where he is.</summary>
    private void ResetViewComponents()
    {
        var inSight = _catcher.CurrentIndex > 0 ? _loaded.ElementAtOrDefault(_catcher.CurrentIndex) : null;
        _loaded.Clear();
        _loaded.AddRange(_pages.Where(page => page.DidLoad));
        foreach (var (index, page) in _loaded.Index())
            page.Place.Place(index * PageWidth, 0, PageWidth, LobbyBanner.Height);
        _row.SizeDelta = new Vector2(_loaded.Count * PageWidth, 0);
        _scroll.Horizontal = _loaded.Count > 1;
        _dots.SetCount(_loaded.Count);
        otherwise.Active = _loaded.Count == 0;
        if (_loaded.Count == 0)
            return;
        var current = inSight == null ? 0 : Math.Max(0, _loaded.IndexOf(inSight));
        _leaper.SetInstantPosition(current);
        _catcher.SetIndex(current);
        _dots.SetAtPosition(current);
    }

    /// <summary>The place of one banner, which may still be on its way.</summary>
    private sealed class Page(SmallBanner banner, Node place) : IDisposable
    {
        private readonly CompositeDisposable _watching = [];
        private RemoteView<LobbyBanner>? _view;

        public SmallBanner Banner => banner;
        public Node Place => place;
        public bool DidLoad { get; private set; }

        public void Load(Action loaded)
        {
            place.Active = false;
            _view = new RemoteView<LobbyBanner>(place, view =>
            {
                view.SetupContent(banner.Content);
                view.Button.Clicked += banner.Press;
                _watching.Add(banner.TimeLeft.Subscribe(view.SetTimer));
                place.Active = DidLoad = true;
                loaded();
            });
            _view.AssetName = banner.Address;
        }

        public void Dispose()
        {
            _watching.Dispose();
            _view?.Release();
            place.Destroy();
        }
    }
}
