namespace Vyx2.Creations;

/// <summary>Which end of a clip the changes to an element are for.</summary>
public enum MovieEditMode
{
    EditClipStart = 0,
    EditClipEnd = 1,

    /// <summary>The element stands still, and both ends are the same.</summary>
    EditClipStartAndEnd = 2,
}
