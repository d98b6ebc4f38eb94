namespace Play.Sweeps;

/// <summary>Reads what shows itself, and puts it away as quickly as a finger can press twice.</summary>
internal sealed class Reader(TestPlayer player, Case one)
{
    private const double Step = 0.1;

    private readonly SceneTransitionController _scenes = player.Get<SceneTransitionController>();
    private readonly List<string> _told = [];
    private string[] _sight = [];
    private double _together;
    private double _readSince;
    private News? _read;

    /// <summary>Until nothing more has come to the lobby for a while.</summary>
    /// <returns>The popups that he has seen, without messages of the connection.</returns>
    public IReadOnlyList<string> Reads()
    {
        var (begin, calm) = (player.Now, 0.0);
        while (calm < 7)
        {
            if (player.Now > begin + 240)
                throw new PlayException($"He isn't left alone: {player.Situation()}");
            Looks();
            calm = _sight.Length == 0 && player.IsHome() ? calm + Step : 0;
            if (calm == 0 && player.Now > begin + 6)
                GoesOn();
            player.Passes(Step);
        }
        return _told;
    }

    private void Looks()
    {
        string[] now = [.. News.All.Select(news => news.Scene).Where(_scenes.IsInSight)];
        foreach (var scene in now.Except(_sight))
        {
            one.Tell($"{player.Now:0.0} {scene} over {string.Join(", ", player.Scenes())}");
            if (scene != SceneNames.SystemMessage)
                _told.Add(scene);
        }
        _sight = now;
        // One may just be going. A chest opens over whatever it may be, and so does a message that answers a press.
        _together = now.Except([SceneNames.ChestOpening, SceneNames.SystemMessage]).Count() > 1 ? _together + Step : 0;
        if (_together > 0.8)
            throw new PlayException($"One lies over the other: {player.Situation()}");
    }

    private void GoesOn()
    {
        var news = Array.Find(News.All, news => player.CanTap($"{news.Scene}/{news.Button}"));
        if (_read != news)
            (_read, _readSince) = (news, player.Now);
        if (news?.Scene == SceneNames.ChestOpening)
            player.Hits($"{news.Scene}/{news.Button}");
        else if (news != null && player.Now - _readSince > 1.2)
            PutsAway(news);
        else if (_sight.Length == 0 || player.CanTap($"{SceneNames.AdvertSheet}/Close"))
            player.StepsHome();
        else
            return;
        player.Passes(0.5);
    }

    private void PutsAway(News news)
    {
        if (news.Scene == SceneNames.SystemMessage && player.Texts().Any(text => text.Contains("ended without you", StringComparison.Ordinal)))
            _told.Add(news.Scene);
        // "Leave anyway", where he would leave something behind.
        var at = player.Finds(player.CanTap("System_Message/Orange") ? "System_Message/Orange" : $"{news.Scene}/{news.Button}");
        player.Clicks(at);
        player.Clicks(at);
    }
}
