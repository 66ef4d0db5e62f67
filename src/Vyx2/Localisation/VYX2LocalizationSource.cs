namespace Vyx2.Localisation;

/// <summary>Texts that are fetched when their feature needs them.</summary>
public enum VYX2LocalizationSource
{
    MultiplayerGames = 0,
    Marketing = 1,
}
