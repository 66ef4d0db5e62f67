namespace Zephra.Avatars;

/// <summary>The key under which the global values keep the look whose pictures were taken last.</summary>
public sealed class LastEditedAvatar;
