namespace Components.Profile;

public enum ProfileTabsCategory { Main = 0, Avatars = 1 }

/// <summary>Which side of the profile is open; it stays so until the next visit.</summary>
public sealed class ProfileTabsModel
{
    public Live<ProfileTabsCategory> CurrentCategoryType { get; } = new();
}

public sealed record SetProfileTabSignal(ProfileTabsCategory profileTab);

public sealed class SetProfileTabCommand(ProfileTabsModel tabs) : RunnableCommand<ProfileTabsCategory>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(ProfileTabsCategory tab)
    {
        if (tab == tabs.CurrentCategoryType.Value)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        tabs.CurrentCategoryType.Value = tab;
        return ExecutionResult.Success;
    }
}
