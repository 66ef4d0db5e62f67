namespace Vyx2.Creations;

/// <summary>The clip that was edited so far, if any, and the one that is edited now.</summary>
public sealed record SelectedClipChangedPayload(MovieClip? OldClip, MovieClip NewClip);
