namespace Vyx2.Creations;

public sealed class MyHomeConfig : ConfigAsset
{
    /// <summary>The room of a new, empty home.</summary>
    public string DefaultMyHomeTemplate { get; set; } = "";

    /// <summary>The rooms of the styles, in the order in which the player chooses among them.</summary>
    public string[] MyHomeTemplates { get; set; } = [];

    /// <summary>The side of the squares on which furniture stands.</summary>
    public float GridSize { get; set; } = 1f;

    public bool ShowGrid { get; set; }

    /// <summary>Sounds in a home without a song of its own.</summary>
    public string DefaultAmbientMusic { get; set; } = "";

    /// <summary>0 counts as full.</summary>
    public float DefaultAmbientMusicVolume { get; set; }

    public string EditingAmbientMusic { get; set; } = "";

    public float EditingAmbientMusicVolume { get; set; }
}
