using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>The tag by which a shop shows what is meant for the player's gender.</summary>
public static class CurrentAvatarGenderTagId
{
    /// <summary>Null while nobody knows the gender.</summary>
    public static async Task<string[]?> Execute()
    {
        if (MyProfile.Instance.Attributes is { HasGender: true } attributes)
            return GetGenderShopTag(attributes.Gender);
        if (Current.Profile?.Id is not { } profileId)
            return null;

        var model = await AvatarModelHelper.LoadModelFromProfileId(profileId, CancellationToken.None, completeInventoryData: true);
        return model is null ? null : GetGenderShopTag(model.Gender);
    }

    public static string[] GetGenderShopTag(string? gender) => [AvatarGender.ToShopTag(gender ?? AvatarContentConstants.GenderGirl)];
}
