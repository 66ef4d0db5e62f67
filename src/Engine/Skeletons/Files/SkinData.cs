namespace Engine.Skeletons;

/// <summary>Skins that differ in nothing but their names.</summary>
public sealed record SkinData(string[] Names, AttachmentData[] Attachments);
