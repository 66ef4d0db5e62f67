namespace Vyx2.Creations;

/// <summary>The clip that was selected before, if any, and the one that is selected now.</summary>
public sealed record SelectedClipChangedPayload(MovieClip? OldClip, MovieClip NewClip);
