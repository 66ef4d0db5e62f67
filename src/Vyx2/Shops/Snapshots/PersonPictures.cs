using Vyx2.Avatars;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Shops;

/// <summary>What is shown on a person has two pictures, and players see the one that looks more like them.</summary>
internal static class PersonPictures
{
    private const string Ending = "_preview";

    /// <summary>Things to wear of which this holds; it does of all moods and emotes.</summary>
    public static readonly IReadOnlyList<string> Types = [TypeJaw, TypeComplexion, TypeMakeup, TypeFacialHair, TypeFaceDecal, TypeFacePiercing, TypeEarrings];

    public static string? For(string? snapshot)
    {
        var gender = (VyxAvatarModel.Active ?? AvatarModelHelper.Own)?.Gender ?? AvatarGender.GetGender();
        return gender == GenderGirl ? snapshot?.Replace(Ending, "_girl" + Ending, StringComparison.Ordinal) : snapshot;
    }
}
