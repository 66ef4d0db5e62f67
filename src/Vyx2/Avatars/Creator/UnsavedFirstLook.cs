namespace Vyx2.Avatars;

/// <summary>
/// Keeps the look of a new player's avatar on this machine until the server has it. If the game ends before, he finds that look again.
/// </summary>
/// <remarks>It belongs to no profile, because it is kept before the player has one.</remarks>
internal static class UnsavedFirstLook
{
    private const string Key = "FirstLook";

    public static void Keep()
    {
        if (VyxAvatarModel.Active is { } look)
            Managers.LocalStorageManager.SaveForDevice(AvatarModelHelper.SerializeModelRaw(look), Key);
    }

    public static void Forget() => Managers.LocalStorageManager.DeleteByDevice(Key);

    /// <summary>Gives the look, or null if there is none that can be read.</summary>
    public static VyxAvatarModel? Find()
    {
        if (Managers.LocalStorageManager.LoadByDevice(Key) is not { } kept)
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
