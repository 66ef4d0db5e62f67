namespace Engine.Skeletons;

/// <summary>A group of slots with common states. The first state belongs to the setup pose.</summary>
public sealed record SlotGroupData(string Name, string[] States);
