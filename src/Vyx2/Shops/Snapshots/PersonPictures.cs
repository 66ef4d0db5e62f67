using Vyx2.Avatars;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Shops;

/// <summary>Some items are shown on a person and have two pictures. Chooses the one that matches the gender of the player's avatar.</summary>
internal static class PersonPictures
{
    private const string Ending = "_preview";

    /// <summary>The types of wearable items that have two pictures. All moods and emotes have them as well.</summary>
    public static readonly IReadOnlyList<string> Types = [TypeJaw, TypeComplexion, TypeMakeup, TypeFacialHair, TypeFaceDecal, TypeFacePiercing, TypeEarrings];

    public static string? For(string? snapshot)
    {
        var gender = (VyxAvatarModel.Active ?? AvatarModelHelper.Own)?.Gender ?? AvatarGender.GetGender();
        return gender == GenderGirl ? snapshot?.Replace(Ending, "_girl" + Ending, StringComparison.Ordinal) : snapshot;
    }
}
