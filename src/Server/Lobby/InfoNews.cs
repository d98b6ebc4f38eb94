using Protocol;
using Server.Accounts;
using Server.Loop;

namespace Server.Lobby;

/// <summary>
/// Decides when a player is told about himself: on entering the lobby, when he asks, and when something changed that
/// his client cannot know. Never twice within a second, and only once while the login screen waits for the lobby, since
/// that screen starts anew each time.
/// </summary>
internal sealed class InfoNews(Session session, AccountBook accounts, PlayerDescriber describer, IReadOnlyList<ILobbyNews> lobbyNews, ServerLoop loop)
{
    private static readonly TimeSpan _between = TimeSpan.FromSeconds(1);

    /// <summary>From the last sign of a client on its login screen until it surely shows the lobby.</summary>
    private static readonly TimeSpan _entering = TimeSpan.FromSeconds(5);

    /// <summary>A login screen asks its first question as soon as it hears of the player. A client that hasn't by then shows the lobby.</summary>
    private static readonly TimeSpan _firstQuestion = TimeSpan.FromSeconds(2);

    /// <summary>A timer runs no longer than this.</summary>
    private static readonly TimeSpan _longest = TimeSpan.FromDays(1);

    /// <summary>So often it is looked whether the machine has slept: countdowns stand still then, and the calendar goes on.</summary>
    private static readonly TimeSpan _watch = TimeSpan.FromSeconds(30);

    /// <summary>A clock that is put right moves by less.</summary>
    private static readonly TimeSpan _slip = TimeSpan.FromSeconds(5);

    private bool _isInLobby;
    private bool _hasEntered;
    private bool _isEntering;
    private bool _isOwed;
    private TimeSpan _mayFollow;
    private TimeSpan _calmUntil;
    private IDisposable? _next;
    private IDisposable? _otherNews;
    private IDisposable? _watching;

    /// <summary>When the loop began, by the calendar. After the machine has slept it seems to have been later.</summary>
    private DateTimeOffset _begin = loop.Today - loop.Now;

    public void EnterLobby()
    {
        _isInLobby = _isEntering = true;
        if (!_hasEntered)
            _calmUntil = loop.Now + _firstQuestion;
        _hasEntered = true;
        Watch();
        foreach (var news in lobbyNews.Where(news => news.IsKept))
            news.Tell(session, isEntering: true);
        Asked();
        foreach (var news in lobbyNews)
            news.Greet(session);
        PlanOtherNews();
    }

    public void LeaveLobby()
    {
        _isInLobby = false;
        _isOwed = false;
        _next?.Dispose();
        _otherNews?.Dispose();
        _watching?.Dispose();
    }

    /// <summary>The client asked for something that only its login screen needs.</summary>
    public void SettingUp() => _calmUntil = loop.Now + _entering;

    /// <summary>He has done what can only be done in the lobby, so there is nothing to wait for any more.</summary>
    public void SeesLobby() => _calmUntil = loop.Now;

    public void Asked()
    {
        _isOwed = true;
        Plan(_mayFollow);
    }

    public void Changed()
    {
        if (!_isInLobby)
            return;
        PlanOtherNews();
        if (!_isOwed)
            Plan(Later(_mayFollow, _calmUntil));
    }

    private static TimeSpan Later(TimeSpan one, TimeSpan other) => one > other ? one : other;

    private static TimeSpan Earlier(TimeSpan one, TimeSpan other) => one < other ? one : other;

    private void Watch()
    {
        var begin = loop.Today - loop.Now;
        if ((begin - _begin).Duration() > _slip)
        {
            session.ForgetTimes();
            Asked();
            PlanOtherNews();
        }

        _begin = begin;
        _watching?.Dispose();
        _watching = loop.After(_watch, Watch);
    }

    private void Plan(TimeSpan when)
    {
        _next?.Dispose();
        _next = loop.After(when - loop.Now, Send);
    }

    private void Send()
    {
        if (!_isOwed && loop.Now < _calmUntil)
        {
            Changed();
            return;
        }

        _isOwed = false;
        _mayFollow = loop.Now + _between;
        var player = accounts.Get(session.PlayerId);

        // One look at the calendar for both: a countdown that ended in between would be told as running, and never again.
        var today = loop.Today;
        session.Tell(describer.Of(player, today));
        if (!_isInLobby)
            return;

        // A countdown that has ended may bring other news.
        PlanOtherNews();
        var next = lobbyNews.Select(news => news.NextAt(player)).Append(describer.NextChange(player, today)).Where(at => at > today).Min()!.Value;
        Plan(Earlier(loop.Now + (next - today), loop.Now + _longest));
    }

    /// <summary>What else there is for him, once he sees the lobby.</summary>
    private void PlanOtherNews()
    {
        _otherNews?.Dispose();
        _otherNews = loop.After(Later(TimeSpan.Zero, _calmUntil - loop.Now), TellOtherNews);
    }

    private void TellOtherNews()
    {
        if (loop.Now < _calmUntil)
        {
            PlanOtherNews();
            return;
        }

        var isEntering = _isEntering;
        _isEntering = false;
        foreach (var news in lobbyNews)
            news.Tell(session, isEntering && !news.IsKept);
    }
}
