namespace Vyx2.Avatars;

/// <summary>Returns the name of a shop's configuration, of which there is one for boys and one for girls.</summary>
public abstract class GenderSpecificConfigId(string forBoys, string forGirls)
{
    /// <summary>Returns an empty text if the player's gender is not known.</summary>
    public string Execute() => AvatarGender.GetGender() switch
    {
        null => "",
        AvatarContentConstants.GenderBoy => forBoys,
        _ => forGirls,
    };
}
