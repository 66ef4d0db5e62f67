namespace Vyx2.Creations;

/// <summary>A sentence that an avatar says in a clip.</summary>
public sealed class SubtitleModel
{
    public int ActorElementId;
    public string? Text;

    public SubtitleModel Clone() => (SubtitleModel)MemberwiseClone();
}
