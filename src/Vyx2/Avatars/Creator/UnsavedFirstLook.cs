using System.Security.Cryptography;
using System.Text;
using Vyx2.Account;
using Zephra.Account;

namespace Vyx2.Avatars;

/// <summary>
/// Keeps the look of a new player's avatar on this machine until the server has it. If the game ends before, he finds that look again.
/// </summary>
/// <remarks>Each look belongs to its player's name, because it is kept before he has an account.</remarks>
internal static class UnsavedFirstLook
{
    private static string? NameOfPlayer => LoginBase.GetPrettyName(Current.Login?.LoginName);

    public static void Keep(string? playerName)
    {
        if (VyxAvatarModel.Active is { } look)
            Managers.LocalStorageManager.SaveForDevice(AvatarModelHelper.SerializeModelRaw(look), KeyOf(playerName));
    }

    /// <summary>Keeps the look for the player who is signed in.</summary>
    public static void Keep() => Keep(NameOfPlayer);

    public static void Forget() => Managers.LocalStorageManager.DeleteByDevice(KeyOf(NameOfPlayer));

    /// <summary>Gives the look of the player who is signed in, or null if there is none that can be read.</summary>
    public static VyxAvatarModel? Find()
    {
        if (Managers.LocalStorageManager.LoadByDevice(KeyOf(NameOfPlayer)) is not { } kept)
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

    /// <summary>Names the file. A hash stands for the player's name, which may have letters that no file name can have.</summary>
    private static string KeyOf(string? playerName) => "FirstLook-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(playerName ?? "")));
}
