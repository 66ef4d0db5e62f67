/*
 * Exercises the static Managers registry and two of the managers it offers or works beside. A
 * reset is compared with references taken before it, and the injector is compared with the
 * registry by identity. The later tests check the rules of the build numbers and of invitations.
 * Since Managers is static, the tests rely on a fresh Runtime being created before and disposed
 * after each one.
 */
using Zephra.Net;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class ManagersTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_reset_replaces_the_screens_and_keeps_what_features_hold()
    {
        var assets = AssetsInMemory.Install();
        Managers.Initialize();
        // Both references are taken before the reset, so that identity can tell what was replaced
        // from what was kept.
        var (screens, relationships) = (Managers.UIManager, Managers.RelationshipManager);
        Assert.True(Managers.Initialized);

        Managers.Reset();

        Assert.False(Managers.Initialized);
        Assert.NotSame(screens, Managers.UIManager);
        Assert.Null(Managers.UIManager.RootCanvas);
        Assert.Same(relationships, Managers.RelationshipManager);
        Assert.Equal(1, assets.Resets);
    }

    [Fact]
    public void The_injector_and_the_registry_find_the_same_managers()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        // The constructor sets EventBus.Instance, which the next line registers, so the bus has to
        // be built first.
        _ = new EventBus(injector);
        injector.Register<IEventBus>(EventBus.Instance);
        // The configuration types are registered before SetupInjections, after which the registry
        // has to offer the controller and the provider.
        injector.Register<IConfigRepository, ConfigRepository>();
        injector.Register<IConfigController, ConfigController>();
        injector.Register<IConfigProvider, ConfigProvider>();

        Managers.SetupInjections(injector);

        Assert.Same(injector.GetInstance<Zephra.Assets.ILocalizationManager>(), Managers.LocalizationManager);
        Assert.Same(injector.GetInstance<Zephra.UI.IViewManager>(), Managers.ViewManager);
        Assert.Same(injector.GetInstance<Analytics.IAnalyticsPathManager>(), Managers.AnalyticsPathManager);
        Assert.NotNull(Managers.ConfigController);
        Assert.NotNull(Managers.ConfigProvider);
    }

    [Fact]
    public void The_game_needs_an_update_only_below_the_minimum_and_each_number_is_set_once()
    {
        var app = Managers.AppManager;
        // Zero does not count as setting the number, so 120 is still accepted. With no minimum
        // set, no update is needed; with 125 it is, since 120 is lower.
        app.SetCurrentBuildNumber(0);
        app.SetCurrentBuildNumber(120);
        Assert.False(app.GameNeedsToBeUpdated());
        app.SetMinimumRequiredBuildNumber(125);
        Assert.True(app.GameNeedsToBeUpdated());

        // A second real number is refused with an error and 120 stays.
        app.SetCurrentBuildNumber(130);
        Assert.Equal(120, app.GetCurrentBuildNumber());
        Assert.Equal(["Trying to set the current version for the app twice!"], log.Errors);
    }

    [Fact]
    public void Friends_can_be_invited_only_into_a_room()
    {
        var game = new GameStateManager();
        game.Initialize();
        Assert.False(game.InviteEnabled);

        MultiplayerConnections.Instance.Create<OpenRoom>("room");
        Assert.True(game.InviteEnabled);
        // Switching invitations off by hand holds even though the room is still there.
        game.InviteEnabled = false;
        Assert.False(game.InviteEnabled);
    }
}
