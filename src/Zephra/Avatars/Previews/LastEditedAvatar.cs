namespace Zephra.Avatars;

/// <summary>Names the look whose pictures were taken last among the shared values.</summary>
public sealed class LastEditedAvatar;
