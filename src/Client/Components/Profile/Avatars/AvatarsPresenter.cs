namespace Components.Profile;

/// <summary>The profile's other side: the avatars in rows of three.</summary>
public sealed class AvatarsPresenter(ProfileView view, SelectableAvatarCollectionModel avatars, IAvatarLoader avatarLoader, Signals signals)
    : DisposablePresenter, IInitialize
{
    private const int CountInRow = SelectableAvatarCollectionModel.CountInRow;

    public void Initialize()
    {
        view.Content.LoadItemData += (item, row) => Fill((SelectableAvatarItemGroupView)item, row);
        view.AvatarClicked += id => signals.Fire(new SetNewAvatarSignal(id));
        disposables.Add(avatars.GroupCount.Subscribe(rows =>
        {
            view.Content.ItemCount = rows;
            view.Content.SetAnchorPosition();
        }));
        disposables.Add(avatars.Collection.Added.Subscribe(added => Follow(added.Item, added.Index / CountInRow)));
    }

    private void Follow(SelectableAvatarModel avatar, int row)
    {
        avatar.IsSelected.Subscribe(_ => view.Content.UpdateItemAt(row));
        avatar.IsRecent.Subscribe(_ => view.Content.UpdateItemAt(row));
    }

    private void Fill(SelectableAvatarItemGroupView group, int row)
    {
        foreach (var (i, item) in group.Views.Index())
        {
            var avatar = row * CountInRow + i < avatars.Collection.Count ? avatars.Collection[row * CountInRow + i] : null;
            item.Node.Active = avatar != null;
            if (avatar == null)
                continue;
            item.UpdateView(avatar.Id, avatar.IsSelected.Value, avatar.IsRecent.Value);
            avatarLoader.Load(avatar.Url, item.Avatar, false, BuiltInAvatar.Round);
        }
    }
}
