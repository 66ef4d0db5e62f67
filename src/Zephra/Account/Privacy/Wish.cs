namespace Zephra.Account;

/// <summary>Something that a player wants to do and may not always do, with the texts that explain it to him.</summary>
/// <param name="Deed">What it is in the eyes of the law.</param>
/// <param name="Invitation">The key of the sentence that invites a guest to register for it.</param>
/// <param name="ParentsReason">The key of the sentence with which a child is asked for a parent's address; null for what children may do.</param>
/// <param name="GuestLine">The key of the line that a guest reads where others find a field or switch; null if there is none.</param>
/// <param name="ChildLine">The same for a child whose parents have not been asked.</param>
public sealed record Wish(AccountDeed Deed, string Invitation, string? ParentsReason, string? GuestLine = null, string? ChildLine = null)
{
    private const string GuestShows = "ZEP_STANDING_SHOW_GUEST";
    private const string ChildShows = "ZEP_STANDING_SHOW_CHILD";

    public static readonly Wish Chat = new(
        AccountDeed.Write, "VYX2_PREREGISTRATION_CHAT", "ZEP_ASK_PARENTS_CHAT", "ZEP_STANDING_CHAT_GUEST", "ZEP_STANDING_CHAT_CHILD");

    public static readonly Wish Comment = new(
        AccountDeed.Write, "VYX2_PREREGISTRATION_COMMENT", "ZEP_ASK_PARENTS_COMMENT", "ZEP_STANDING_COMMENT_GUEST", "ZEP_STANDING_WRITE_CHILD");

    public static readonly Wish Status = new(
        AccountDeed.Write, "VYX2_PREREGISTRATION_STATUS", "ZEP_ASK_PARENTS_STATUS", "ZEP_STANDING_STATUS_GUEST", "ZEP_STANDING_WRITE_CHILD");

    public static readonly Wish Friends = new(
        AccountDeed.Befriend, "VYX2_PREREGISTRATION_FRIENDS", "ZEP_ASK_PARENTS_FRIENDS", "ZEP_STANDING_FRIENDS_GUEST", "ZEP_STANDING_FRIENDS_CHILD");

    public static readonly Wish ShowPage = new(AccountDeed.Show, "VYX2_PREREGISTRATION_ARTBOOKS", "ZEP_ASK_PARENTS_PAGE", GuestShows, ChildShows);

    public static readonly Wish ShowMovie = new(AccountDeed.Show, "VYX2_PREREGISTRATION_MOVIES", "ZEP_ASK_PARENTS_MOVIE", GuestShows, ChildShows);

    public static readonly Wish ShowLook = new(AccountDeed.Show, "VYX2_PREREGISTRATION_LOOKS", "ZEP_ASK_PARENTS_LOOK", GuestShows, ChildShows);

    public static readonly Wish Compete = new(AccountDeed.Show, "VYX2_PREREGISTRATION_COMPETITION", "ZEP_ASK_PARENTS_COMPETITION");

    public static readonly Wish ClaimFromCalendar = new(AccountDeed.Claim, "VYX2_PREREGISTRATION_LOGINREWARD", "ZEP_ASK_PARENTS_CALENDAR");

    public static readonly Wish RedeemCode = new(AccountDeed.Claim, "VYX2_PREREGISTRATION_REDEEM", "ZEP_ASK_PARENTS_CODE");

    public static readonly Wish Buy = new(AccountDeed.Buy, "VYX2_PREREGISTRATION_VIP", ParentsReason: null, "ZEP_STANDING_BUY_GUEST");

    public static readonly Wish Subscribe = new(AccountDeed.Subscribe, "VYX2_PREREGISTRATION_VIP", "ZEP_ASK_PARENTS_SUBSCRIPTION");
}
