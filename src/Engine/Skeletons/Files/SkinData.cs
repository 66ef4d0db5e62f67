namespace Engine.Skeletons;

/// <summary>One or more skins with the same attachments and different names.</summary>
public sealed record SkinData(string[] Names, AttachmentData[] Attachments);
