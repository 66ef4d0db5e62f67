namespace Vyx2.Creations;

/// <summary>Determines whether changes to an element apply to the start or to the end of a clip.</summary>
public enum MovieEditMode
{
    EditClipStart = 0,
    EditClipEnd = 1,

    /// <summary>The element does not move during the clip, so changes apply to start and end.</summary>
    EditClipStartAndEnd = 2,
}
