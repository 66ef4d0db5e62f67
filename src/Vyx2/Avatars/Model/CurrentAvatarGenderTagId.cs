using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>Returns the tag of the shop's items for the gender of the player's avatar.</summary>
public static class CurrentAvatarGenderTagId
{
    private static readonly StaticState<string[]?> Chosen = new(() => null);

    /// <summary>The tag for the gender that a new player has chosen. It is used until he has an avatar.</summary>
    public static string[]? Value
    {
        get => Chosen.Value;
        set => Chosen.Value = value;
    }

    /// <summary>Returns null if the gender is not known.</summary>
    public static async Task<string[]?> Execute()
    {
        if (MyProfile.Instance.Attributes is { HasGender: true } attributes)
            return GetGenderShopTag(attributes.Gender);
        if (Current.Profile?.Id is not { } profileId)
            return Value;

        var model = await AvatarModelHelper.LoadModelFromProfileId(profileId, CancellationToken.None, completeInventoryData: true);
        return model is null ? Value : GetGenderShopTag(model.Gender);
    }

    public static string[] GetGenderShopTag(string? gender) => [AvatarGender.ToShopTag(gender ?? AvatarContentConstants.GenderGirl)];
}
