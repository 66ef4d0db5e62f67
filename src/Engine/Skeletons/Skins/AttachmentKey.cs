/*
 * Identifies an attachment within a skin; equality by value makes it a dictionary key.
 */
namespace Engine.Skeletons;

public readonly record struct AttachmentKey(string Slot, string Name);
