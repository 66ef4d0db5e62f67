namespace Zephra.Avatars;

/// <summary>The key under which the global values keep the preview of the player's avatar.</summary>
public sealed class CurrentAvatarPreview;
