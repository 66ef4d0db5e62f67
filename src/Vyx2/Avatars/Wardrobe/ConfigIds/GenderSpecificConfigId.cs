namespace Vyx2.Avatars;

/// <summary>Names the configuration of a shop that exists once for boys and once for girls.</summary>
public abstract class GenderSpecificConfigId(string forBoys, string forGirls)
{
    /// <summary>Empty while the player's gender is not known.</summary>
    public string Execute() => AvatarGender.GetGender() switch
    {
        null => "",
        AvatarContentConstants.GenderBoy => forBoys,
        _ => forGirls,
    };
}
