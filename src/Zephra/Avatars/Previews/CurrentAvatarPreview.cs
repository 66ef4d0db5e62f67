namespace Zephra.Avatars;

/// <summary>Names the preview that shows the player's avatar among the shared values.</summary>
public sealed class CurrentAvatarPreview;
