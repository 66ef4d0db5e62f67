using System.Text.RegularExpressions;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Engine.Testing;

/// <summary>
/// Sees in every frame whether players are asked for an account, for their parents or for money only after a click, whether what they are refused
/// had its lock before, and whether a refusal leaves all as it was.
/// </summary>
internal sealed partial class Refusals
{
    /// <summary>Seconds after a click in which a question can be its answer, as it may have to ask the backend and to load.</summary>
    private const double LongestAnswer = 6;

    /// <summary>Seconds after which what happens comes from the last click, and not from the one before it.</summary>
    private const double Calm = 2;

    /// <summary>Seconds in which things may go back to their places.</summary>
    private const double LongestReturn = 1;

    private const string LevelIsMissing = "VYX2_EARNMOREFAME";
    private const string Crown = "icon_vip";

    /// <summary>The club's door has its crown in its picture. For the others VIP is offered, but they are no features with a button of their own.</summary>
    private static readonly VIPGatingEventType[] WithoutCrown =
    [
        VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM,
        VIPGatingEventType.BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS, VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP, VIPGatingEventType.VIP_BENEFITS_EVERYWHERE,
        VIPGatingEventType.PUBLISH_LOOK_DAILY_LIMIT, VIPGatingEventType.PUBLISH_ARTBOOK_DAILY_LIMIT, VIPGatingEventType.PUBLISH_MOVIE_DAILY_LIMIT,
        VIPGatingEventType.UPDATE_LOOK_DAILY_LIMIT, VIPGatingEventType.UPDATE_ARTBOOK_DAILY_LIMIT, VIPGatingEventType.UPDATE_MOVIE_DAILY_LIMIT,
    ];

    private static Choices? atLastClick;
    private static double lastClick;
    private static bool wasCalm;

    private readonly Queue<string> faults = [];
    private EventBus? bus;
    private SceneObject? open;
    private Choices? before;
    private double closed;
    private bool wasGuest;
    private double lastReason = double.NegativeInfinity;

    /// <summary>The words on what was clicked last.</summary>
    public string? Clicked { get; set; }

    /// <summary>Notes what a player has typed, chosen and put on, before the program answers his next click or key.</summary>
    public static void ComesAClick()
    {
        atLastClick = Managers.Initialized ? new Choices() : null;
        wasCalm = App.Clock.Time - lastClick > Calm;
        lastClick = App.Clock.Time;
    }

    /// <returns>A complaint, or none.</returns>
    public string? FindFault()
    {
        if (!Managers.Initialized || Managers.UIManager.RootCanvas is null)
            return null;

        ListenToOffers();
        var isGuest = DataModels.Get<UserSession>().Login?.IsGuest == true;

        // Right after the password a child is asked for its parents, and a door or gift asks whoever has walked up to it.
        if ((wasGuest && !isGuest) || (CurrentMultiplayerChatRoom.Value is { IsActive: true } room && room.GetMyAvatarController() is { IsWalking: true }))
            lastReason = App.Clock.Time;
        wasGuest = isGuest;

        var former = open;
        open = Notices.Screens.FirstOrDefault(static screen => screen.Components.Any(IsRefusal));
        if (former is null && open is not null)
            LookWhatItAnswers(open);
        else if (former is not null && open is null)
            closed = App.Clock.Time;
        else if (open is null && before is not null)
            LookWhatItLeaves(before);
        return faults.TryDequeue(out var fault) ? fault : null;
    }

    private static bool IsRefusal(Component part) => IsQuestion(part)
        || part is GenericPopupView { ViewModel: MuteForMinutesPopupViewModel } || IsMessage(part, LevelIsMissing) || IsMessage(part, "ZEP_PARENTS_SAID_NO_TITLE");

    /// <summary>For an account, for parents or for money.</summary>
    private static bool IsQuestion(Component part) =>
        part is PreRegistrationPopup or RegistrationPanel or VIPGatingPopupUpsellView or VIPGatingPopupView or BecomeVipPopup;

    private static bool IsMessage(Component part, string header) =>
        part is GenericPopupView { ViewModel.Header: { } words } && words == Managers.LocalizationManager.Translate(header);

    private void LookWhatItAnswers(SceneObject refusal)
    {
        before = wasCalm || (atLastClick is not null && new Choices().FindChangeSince(atLastClick) is null) ? atLastClick : null;

        // Its name may not have loaded yet.
        var name = refusal.Components.First(IsRefusal).GetType().Name;

        if (refusal.Components.Any(IsQuestion) && App.Clock.Time - Math.Max(lastClick, lastReason) > LongestAnswer)
            faults.Enqueue($"{name} has opened, and nobody has clicked");
        if (refusal.Components.Any(static part => part is PreRegistrationPopup or RegistrationPanel) && Clicked == Managers.LocalizationManager.Translate("VYX2_CLAIM"))
            faults.Enqueue($"{name} has opened for a reward to claim");
        if (refusal.Components.OfType<GenericPopupView>().FirstOrDefault(static part => IsMessage(part, LevelIsMissing)) is { ViewModel.Body1: { } words } && !IsOnScreen(Number().Match(words).Value))
            faults.Enqueue($"\"{words}\" was not to be seen before the click");
    }

    private void LookWhatItLeaves(Choices former)
    {
        var hasGoneOn = lastClick > closed;
        var change = (hasGoneOn && atLastClick is { } then ? then : new Choices()).FindChangeSince(former);
        if (change is not null && !hasGoneOn && App.Clock.Time - closed < LongestReturn)
            return;

        before = null;
        if (change is not null)
            faults.Enqueue($"a refusal has changed {change}");
    }

    private void ListenToOffers()
    {
        if (bus == EventBus.Instance)
            return;

        bus = EventBus.Instance;
        bus.BindToEvent<VIPGatingEvent>(e =>
        {
            if (!WithoutCrown.Contains(e.Type) && !HasCrown())
                faults.Enqueue($"{e.Type} is only for VIPs and had no crown");
        });
        bus.BindToEvent<BuyVipGatingEvent>(e =>
        {
            if (e.ForBecomeVip() && !HasCrown())
                faults.Enqueue($"{e.Wanted} is only for VIPs and had no crown");
            if (!e.ForBecomeVip() && e.Amount <= DataModels.Get<Wallet>().GetAmount(e.IsSoftCurrency ? Currencies.Soft : Currencies.Hard))
                faults.Enqueue($"{e.Amount} is said to be too much for who has it");
        });
    }

    /// <summary>The main screen always has one, at the shop for VIPs.</summary>
    private static bool HasCrown() => App.Scenes.FindAll<Image>().Exists(static image =>
        image.Sprite?.Name == Crown && !Eye.Ancestors(image.Transform).Any(static at => PersistentUIManager.Instance.Owns(at.SceneObject)));

    private static bool IsOnScreen(string words) => App.Scenes.FindAll<TextGraphic>().Exists(text => text.Text == words);

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
