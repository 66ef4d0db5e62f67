using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>A player who loves a creation, as a row of the list.</summary>
public sealed class WhoLovedYourUGCItemRendererModel(Profile profile) : ObservableObject
{
    public Profile Profile { get; } = profile;
}
