using Zephra.Analytics;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>
/// Answers the one question that every feature asks: may the player do this, and if not, why not? Ask silently before something is shown, offered,
/// announced or sold, and again at each <see cref="StandingEvent"/>; pass through it at the click.
/// </summary>
public static class AccountGate
{
    private const int MinutesPerHour = 60;
    private const int MinutesPerDay = 24 * MinutesPerHour;

    public static Standing StandingFor(Wish wish) => DataModels.Get<StandingModel>().Of(wish.Deed);

    public static bool IsOpen(Wish wish) => StandingFor(wish) == Standing.Allowed;

    /// <summary>Whether the player may do it. If not, opens the way out, which names what he has clicked for. Nothing that he has typed or chosen is lost.</summary>
    /// <param name="wish">What he wants to do.</param>
    /// <param name="ct">Ends with the screen or the session.</param>
    /// <param name="place">The name of the place where he has clicked, for analytics.</param>
    public static async Task<bool> Pass(Wish wish, CancellationToken ct, string? place = null)
    {
        try
        {
            await DataModels.Get<StandingModel>().BecomeSure(ct);
        }
        catch (ServiceException)
        {
            // He goes on: the backend refuses what he may not do, and without a line his deed says so itself.
        }

        if (IsOpen(wish))
            return wish.Deed is not (AccountDeed.Write or AccountDeed.Show) || !await IsSanctioned(ct);

        Offer(wish, place);
        return false;
    }

    /// <summary>Opens the way out for somebody who may not do it; does nothing for others.</summary>
    public static void Offer(Wish wish, string? place = null)
    {
        if (place is not null)
            Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, place, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(
            RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Wish = wish, Type = wish.Invitation }));
    }

    /// <summary>The line that stands where others find a field or switch; null if the player may do it.</summary>
    public static (string Key, object?[]? Arguments)? LineFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.Guest => (wish.GuestLine!, null),
        Standing.Unfinished => ("ZEP_STANDING_UNFINISHED", null),
        Standing.NotAsked => (wish.ChildLine!, null),
        Standing.Waiting => ("ZEP_STANDING_WAITING", null),
        Standing.Refused => ("ZEP_STANDING_REFUSED", null),
        Standing.Muted when wish.Deed == AccountDeed.Show => ("ZEP_STANDING_KEPT", null),
        Standing.Muted => MuteLine((int)Math.Ceiling(StandingModel.MutedFor.TotalMinutes)),
        _ => null,
    };

    /// <summary>The key of the line for somebody who has kept for himself what he wanted to show: when can he show it?</summary>
    public static string LaterLineFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.NotAsked or Standing.Waiting => "ZEP_STANDING_KEPT_CHILD",
        _ => "ZEP_STANDING_KEPT",
    };

    /// <summary>The key of what a button says that does <see cref="TakeWayOut"/>; null where none is offered.</summary>
    public static string? ButtonFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.Guest => "VYX2_PREREGISTRATION_REGISTER",
        Standing.Unfinished => "ZEP_NEXT",
        Standing.NotAsked => "ZEP_ACCOUNT_PARENT_EMAIL",
        Standing.Waiting => LocalMail.IsOffered ? "ZEP_EMAIL_TO_PARENTS" : "ZEP_OPTIONS_ACCOUNT",
        _ => null,
    };

    /// <summary>Does what the button says. A child whose parents have been asked is not led to the question again.</summary>
    public static void TakeWayOut(Wish wish)
    {
        if (StandingFor(wish) != Standing.Waiting)
            Offer(wish);
        else if (LocalMail.IsOffered)
            LocalMail.OpenForParents();
        else
            EventBus.Instance.Publish(new ShowMyAccountEvent());
    }

    /// <summary>Whether he was muted while his line was lost. The popup that tells him of it is open then.</summary>
    private static async Task<bool> IsSanctioned(CancellationToken ct) => DataModels.Get<UserSession>().Profile is { } player
        && await ProfileManager.Instance.CheckSanctions(player, ct) != ProfileManager.ProfileSanction.None;

    private static (string Key, object?[] Arguments) MuteLine(int minutes) => minutes switch
    {
        >= 2 * MinutesPerDay => ("ZEP_STANDING_MUTED_DAYS", [RoundUp(minutes, MinutesPerDay)]),
        >= 2 * MinutesPerHour => ("ZEP_STANDING_MUTED_HOURS", [RoundUp(minutes, MinutesPerHour)]),
        _ => ("ZEP_STANDING_MUTED_MINUTES", [Math.Max(minutes, 1)]),
    };

    private static int RoundUp(int minutes, int unit) => (minutes + unit - 1) / unit;
}
