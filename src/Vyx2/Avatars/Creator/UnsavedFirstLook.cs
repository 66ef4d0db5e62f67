using Vyx2.Account;

namespace Vyx2.Avatars;

/// <summary>
/// Keeps the look of a new player's avatar on this machine until the server has it. If the game ends before, he finds that look again.
/// </summary>
internal static class UnsavedFirstLook
{
    private const string Key = "FirstLook";

    public static void Keep(VyxAvatarModel look) =>
        Managers.LocalStorageManager.SaveForProfile(AvatarModelHelper.SerializeModelRaw(look), Key, Current.Profile!.Id);

    public static void Forget() => Managers.LocalStorageManager.DeleteByProfile(Current.Profile!.Id, Key);

    /// <summary>Gives the look, or null if there is none that can be read.</summary>
    public static VyxAvatarModel? Find()
    {
        if (Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, Key) is not { } kept)
            return null;

        try
        {
            return AvatarModelHelper.ParseRaw(kept);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or FormatException)
        {
            Report.Exception(e, "The look of a new avatar is lost");
            return null;
        }
    }
}
