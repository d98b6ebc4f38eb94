namespace Components.Common;

public sealed class ImageLoadingInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<BuiltInAvatars>();
        bind.Single<WebImageLoader>().As(typeof(WebImageLoader), typeof(IDisposable));
        bind.Single<ICachedImageLoader>(container => new RuntimeCachedImageLoader(new ReadOnlyPersistentlyCachedLoader(container.Get<WebImageLoader>())));
        bind.Single<AvatarLoader>();
        bind.Single<IAvatarLoader, AvatarLoaderDispatcher>();
    }
}

public sealed class IconSpritesProviderInstaller : Installer
{
    public override void Install(Bindings bind) => bind.Single<IconsSpriteProvider>().AsInterfaces();
}
