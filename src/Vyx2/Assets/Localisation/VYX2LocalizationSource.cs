namespace Vyx2.Assets;

/// <summary>Groups of texts that are only downloaded when a feature needs them.</summary>
public enum VYX2LocalizationSource
{
    MultiplayerGames = 0,
    Marketing = 1,
}
