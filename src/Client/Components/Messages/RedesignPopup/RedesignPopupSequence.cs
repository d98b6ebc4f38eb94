namespace Components.RedesignPopup;

/// <summary>What the player does in the popup.</summary>
public sealed class RedesignActionSource : ScopedCompletionSource<RedesignActionSource.Action>
{
    public enum Action { Exit = 0 }
}

public sealed class RedesignPresenter(RedesignPopupView view, RedesignActionSource actionSource) : IInitialize
{
    public void Initialize() => view.CloseButton.Clicked += () => actionSource.TrySetResult(RedesignActionSource.Action.Exit);
}

public sealed class RedesignPopupSequence : PopupSequence<RedesignActionSource.Action>, IRedesignPopupSequence;
