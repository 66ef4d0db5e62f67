namespace Vyx2.Assets;

/// <summary>Texts that are fetched when their feature needs them.</summary>
public enum VYX2LocalizationSource
{
    MultiplayerGames = 0,
    Marketing = 1,
}
