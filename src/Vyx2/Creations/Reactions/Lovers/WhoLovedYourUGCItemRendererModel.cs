using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>One who loves a creation.</summary>
public sealed class WhoLovedYourUGCItemRendererModel(Profile profile) : ObservableObject
{
    public Profile Profile { get; } = profile;
}
