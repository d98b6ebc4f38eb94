namespace Components.Ranking;

/// <summary>What the player does in the popup.</summary>
public sealed class RankingActionSource : ScopedCompletionSource<RankingActionSource.Action>
{
    public enum Action { Exit = 0 }
}

public sealed class RankingPopupSequence : PopupSequence<RankingActionSource.Action>, IRankingPopupSequence;
