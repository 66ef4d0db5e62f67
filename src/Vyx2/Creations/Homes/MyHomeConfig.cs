namespace Vyx2.Creations;

public sealed class MyHomeConfig : ConfigAsset
{
    /// <summary>The room's template for a new, empty home.</summary>
    public string DefaultMyHomeTemplate { get; set; } = "";

    /// <summary>The room's template for each style of home, in the order in which the player sees them.</summary>
    public string[] MyHomeTemplates { get; set; } = [];

    /// <summary>Side length of the squares on which furniture stands.</summary>
    public float GridSize { get; set; } = 1f;

    public bool ShowGrid { get; set; }

    /// <summary>The music in a home whose owner has not chosen a song.</summary>
    public string DefaultAmbientMusic { get; set; } = "";

    /// <summary>The volume of that music; 0 means full volume.</summary>
    public float DefaultAmbientMusicVolume { get; set; }

    public string EditingAmbientMusic { get; set; } = "";

    public float EditingAmbientMusicVolume { get; set; }
}
