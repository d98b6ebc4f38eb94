namespace Components.RateUs;

/// <summary>What a player may do after his answer: tell others in the store, or write to those who make the game.</summary>
/// <param name="Store">Fills "{0}" in both texts.</param>
public sealed record RatingWay(string Text, string Caption, Ramp Ramp, string Store = "")
{
    /// <returns>Null before an answer. Where there is no store, or nobody to write to, the player is only thanked.</returns>
    public static RatingWay? Of(RateUsState state, ClientOptions options) => state switch
    {
        RateUsState.None => null,
        RateUsState.Excellent when options.RatedIn is { } store => new(Captions.RateUs.TellOthers, Captions.RateUs.RateIn, Ramp.Purple, store.Name),
        RateUsState.Average when options.SupportAddress != null => new(Captions.RateUs.WhatCouldBeBetter, Captions.RateUs.Write, Ramp.Green),
        RateUsState.Disappointed when options.SupportAddress != null => new(Captions.RateUs.WhatWentWrong, Captions.RateUs.Write, Ramp.Green),
        RateUsState.Excellent => new(Captions.RateUs.Thanks, Captions.Message.Understood, Ramp.Green),
        _ => new(Captions.RateUs.ThanksForHonesty, Captions.Message.Understood, Ramp.Green),
    };
}

/// <summary>Opens the store's page, or a mail to the support, by what the player has answered.</summary>
public sealed class SendReviewCommand(RateUsModel model, ClientOptions options, IPlayerGlobalData player, App app) : RunnableCommand
{
    private const string Subject = "Player Feedback";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var address = model.RateUsState.Value switch
        {
            RateUsState.None => null,
            RateUsState.Excellent => options.RatedIn?.Page,
            _ => options.SupportAddress == null ? null : Mail(options.SupportAddress),
        };
        return address != null && app.Open(address) ? ExecutionResult.Success : ExecutionResult.Failure(FailureReason.Unspecified);
    }

    /// <summary>With what the support needs to help. The player is named by his number: his device's id would open his account.</summary>
    private string Mail(string address)
    {
        var body = $"""
            My problem/suggestion is:




            ******

            Please don't delete the important info below!
            Version: {app.Version}
            Platform: {Environment.OSVersion.Platform}
            PackageName: {app.Name}
            UserID: {player.PlayerId}
            DeviceModel: {System.Runtime.InteropServices.RuntimeInformation.OSDescription}

            """.ReplaceLineEndings("\n");
        return $"mailto:{address}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(body)}";
    }
}
