using Components.Lobby;
using Protocol.Lobby;

namespace Components.Collection;

public sealed record SetCollectionCategorySignal(CollectionCategoryType Category);

/// <param name="Id">Of the item that was tapped.</param>
public sealed record ShowCollectionItemPreviewSignal(int Id);

public sealed class SelectCollectionItemSignal;

/// <summary>Asks for the whole collection.</summary>
public sealed class CollectionInfoCommand(ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        server.Tell(new AskForCollection());
        return ExecutionResult.Success;
    }
}

public sealed class HandleCollectionInfoCommand(CollectionModel collection) : MessageCommand<CollectionList>
{
    public override void Hear(CollectionList list) => collection.Replace(list.Items.Select(entry => new CollectionItem(entry)));
}

/// <summary>The player throws with another die, or from another cup. Of each there is always one.</summary>
public sealed class HandleEnableCollectionItemCommand(CollectionModel collection) : MessageCommand<CollectionItemPicked>
{
    public override void Hear(CollectionItemPicked answer)
    {
        if (!answer.IsAccepted || collection.AllItems.FirstOrDefault(item => item.Id == answer.Id) is not { } picked)
            return;
        foreach (var item in collection.AllItems.Where(item => item.CategoryType == picked.CategoryType))
            item.IsSelected.Value = item == picked;
    }
}

public sealed class SetCollectionCategoryCommand(CollectionModel collection) : RunnableCommand<CollectionCategoryType>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(CollectionCategoryType category)
    {
        if (collection.CurrentCategory.Value == category)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        collection.Show(category);
        return ExecutionResult.Success;
    }
}

/// <summary>A tap on an item shows it from near; what everybody has from the start is simply chosen.</summary>
public sealed class ShowCollectionItemPreviewChain(ShowCollectionItemPreviewCommand show, SelectCollectionItemCommand select) : CommandChain(show, new OnFailureRunner(select));

public sealed class ShowCollectionItemPreviewCommand(CollectionModel collection, SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        collection.CurrentItemPreview.Value = null;
        if (collection.CurrentItems.FirstOrDefault(item => item.Id == collection.CurrentItemPreviewId) is not { Rarity: not CollectionItem.DefaultRarity } item)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        collection.CurrentItemPreview.Value = item;
        scenes.LoadAndActivate(SceneNames.Collection_Preview);
        return ExecutionResult.Success;
    }
}

/// <summary>Asks for another die or cup to throw with. Nothing changes before the server has agreed.</summary>
public sealed class SelectCollectionItemCommand(CollectionModel collection, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        server.Tell(new PickCollectionItem(collection.CurrentItemPreviewId));
        return ExecutionResult.Success;
    }
}

/// <summary>A new item isn't new any more once it was looked at.</summary>
public sealed class MarkAsSeenCollectionItemCommand(CollectionModel collection, BadgesInfo badges, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (collection.CurrentItemPreview.Value is not { } item)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        server.Tell(new CollectionItemSeen(item.Id));
        if (item.IsRecent.Value)
            badges.CollectionBadge.Value = Math.Max(0, badges.CollectionBadge.Value - 1);
        item.IsRecent.Value = false;
        return ExecutionResult.Success;
    }
}
