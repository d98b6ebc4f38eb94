namespace Play;

public sealed class LessonTests
{
    private const string Offer = SceneNames.TutorialSuggestion;
    private const string Table = SceneNames.Game_Tutorial;

    [Fact]
    public void A_new_player_takes_the_lesson_gets_his_gift_and_plays_his_first_duel()
    {
        using var world = new World();
        var player = world.Player(wantsLesson: true);
        player.Waits(Offer);
        player.Sees("First time here");
        player.Passes(2);
        player.Picture("lesson/00.png");
        player.Taps($"{Offer}/Start");
        player.Waits(Table);
        var n = 1;
        void Pic(double wait = 1) { player.Passes(wait); player.Picture($"lesson/{n++:00}.png"); }
        Pic();
        player.Taps($"{Table}/Dark"); Pic();
        player.Taps($"{Table}/Dark"); Pic();
        player.Taps($"{Table}/Dark"); Pic();
        player.Taps($"{Table}/Roll"); Pic(2.5);
        player.Taps($"{Table}/Die3/Touch"); Pic();
        player.Taps($"{Table}/Roll"); Pic(2.5);
        foreach (var i in new[] { 0, 1, 2 }) player.Taps($"{Table}/Die{i}/Touch");
        Pic();
        player.Taps($"{Table}/Bank"); Pic();
        player.Taps($"{Table}/Roll"); Pic(2.5);
        foreach (var i in Enumerable.Range(0, 6)) player.Taps($"{Table}/Die{i}/Touch");
        Pic();
        player.Taps($"{Table}/Roll"); Pic(2.5);
        foreach (var i in Enumerable.Range(0, 3)) player.Taps($"{Table}/Die{i}/Touch");
        Pic();
        player.Taps($"{Table}/Roll"); Pic(3);
        player.Taps($"{Table}/AcceptLoss"); Pic();
        player.Taps($"{Table}/Roll"); Pic(2.5);
        foreach (var i in Enumerable.Range(0, 5)) player.Taps($"{Table}/Die{i}/Touch");
        Pic();
        player.Taps($"{Table}/Bank"); Pic();
        player.Taps($"{Table}/Dark"); 
        player.Waits(SceneNames.Lobby_Main);
        Pic(0.3);
        Pic(3);
    }
}
