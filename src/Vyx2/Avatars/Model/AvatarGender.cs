using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Returns the gender of the player's avatar, and converts it to the forms that shops and payments use.</summary>
public static class AvatarGender
{
    private const string Boy = "Boy";
    private const string Girl = "Girl";
    private const string BoyOffer = "TAG_BOY";
    private const string GirlOffer = "TAG_GIRL";

    /// <summary>Returns "Boy" or "Girl"; null until the gender is known.</summary>
    public static string? GetGender() =>
        MyProfile.Instance is { HasAttributes: true, Attributes: { HasGender: true, Gender: var gender } } ? gender : null;

    /// <param name="gender">The gender to convert; null uses the player's own. The same applies to the next two methods.</param>
    public static string ToShopTag(string? gender = null) => (gender ?? GetGender()) == Boy ? ItemTags.Boy : ItemTags.Girl;

    public static string ToVipOfferTag(string? gender = null) => (gender ?? GetGender()) == Boy ? BoyOffer : GirlOffer;

    public static PaymentsGender ToPaymentsGender(string? gender = null) => (gender ?? GetGender()) switch
    {
        Boy => PaymentsGender.Boy,
        Girl => PaymentsGender.Girl,
        _ => PaymentsGender.Unknown,
    };

    public static string? FromPaymentsGender(PaymentsGender gender) => gender switch
    {
        PaymentsGender.Boy => Boy,
        PaymentsGender.Girl => Girl,
        _ => null,
    };

    /// <summary>Returns the opposite gender in the same form; null if the value is not a gender.</summary>
    public static string? GetOpposite(string? value) => value switch
    {
        Boy => Girl,
        Girl => Boy,
        ItemTags.Boy => ItemTags.Girl,
        ItemTags.Girl => ItemTags.Boy,
        BoyOffer => GirlOffer,
        GirlOffer => BoyOffer,
        _ => null,
    };
}
