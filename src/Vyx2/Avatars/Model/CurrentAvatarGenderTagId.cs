using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>The tag by which a shop shows what is meant for the player's gender.</summary>
public static class CurrentAvatarGenderTagId
{
    private static readonly StaticState<string[]?> Chosen = new(() => null);

    /// <summary>That of a new player's choice, which counts until he has an avatar.</summary>
    public static string[]? Value
    {
        get => Chosen.Value;
        set => Chosen.Value = value;
    }

    /// <summary>Null while nobody knows the gender.</summary>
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
