/*
 * Builds on ScreenFixture and puts in place what flows of the signed-in player need, before the
 * test's own constructor or body runs. The servers and environments come first, then the injected
 * services and texts, and last the profile, session and wallet. Tests queue answers on Servers,
 * act, and read the outcome from Messages or from a list made by Record.
 */
using Zephra.Account;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Startup;
using Zephra.Tests.Net;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

/// <summary>A registered player, servers that a test answers for, and a record of what handlers publish.</summary>
public abstract class FlowFixture : ScreenFixture
{
    protected FlowFixture()
    {
        Servers = FakeServers.Install();
        Environments.Install();
        Environments.Discover("matchmaker", "profilegeneratedcontent", "profilerelationships", "edgerelationships", "edgeredeemcodes");
        var injector = ServiceLocator.GetInstance<IInjector>();
        SharedDomainInitializer.Initialize(injector);
        Managers.SetupInjections(injector);
        injector.Register<IDeviceInfo, DeviceInfo>();
        PlainTexts.Install();
        // Popups are built from this template, and Messages finds them by its component.
        AddTemplate("zep_generic_flex_popup", """{ "name": "Popup", "rect": "center 100", "components": ["GenericFlexPopupView"] }""");

        Player = ProfileManager.Instance.GetOrCreateProfile("me")!;
        Player.Login = "login";
        Player.SetName("Me");
        var session = DataModels.Get<UserSession>();
        // The id is the same as Player.Login, so that session and profile belong together.
        session.Login = new Login { Id = "login" };
        session.Token = new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue };
        session.Profile = Player;
        DataModels.Instance.Add(new Wallet());
    }

    internal FakeServers Servers { get; }

    protected Profile Player { get; }

    /// <summary>What popups say.</summary>
    protected static IEnumerable<string?> Messages => App.Scenes.FindAll<GenericFlexPopupView>().Select(popup => popup.ViewModel?.Body1);

    /// <summary>
    /// Changes the login in place, so it works only after the constructor has set one.
    /// </summary>
    protected static void BecomeGuest() => DataModels.Get<UserSession>().Login!.IsGuest = true;

    /// <summary>Remembers events of one kind in the order in which they come.</summary>
    protected static List<TResult> Record<TEvent, TResult>(Func<TEvent, TResult> read)
        where TEvent : EventBase
    {
        var seen = new List<TResult>();
        EventBus.Instance.BindToEvent<TEvent>(e => seen.Add(read(e)));
        return seen;
    }

    protected static void Register<TController>()
        where TController : BaseController, new() => Controllers.RegisterWithType(typeof(TController), new TController());
}
