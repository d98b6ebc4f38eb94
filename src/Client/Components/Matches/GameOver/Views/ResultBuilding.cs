namespace Components.GameOver;

/// <summary>What all result screens are built with.</summary>
internal static class ResultBuilding
{
    /// <summary>The page as it was drawn; on a higher one it stands in the middle.</summary>
    public static Node ResultPage(this Canvas canvas) => canvas.Page.Child("Content").Centre(View.PageWidth, View.PageHeight);

    /// <param name="x">Where the winner stands, from the middle.</param>
    public static ResultBackdrop ResultBackdrop(this Canvas canvas, float x = 0) => canvas.Backdrop("Backdrop").Add(new ResultBackdrop(x));

    /// <summary>Everywhere beside the buttons: a tap there hurries the show.</summary>
    public static Button ResultTouch(this Canvas canvas) => canvas.Backdrop("Touch").Add(new Button { Repeats = true });

    public static GameOverRewardsContentView ResultRewards(this Node content, float y) =>
        content.Child("Rewards").Fasten(Anchors.Top, 0, -y - 188, 980, 376).Add<GameOverRewardsContentView>();

    public static GameOverButtons ResultButtons(this Canvas canvas) =>
        canvas.Page.Child("Buttons").Fasten(Anchors.Bottom, 0, 182, 980, 296).Add<GameOverButtons>();
}
