namespace Engine.Skeletons;

/// <summary>The first state is that of the setup pose.</summary>
public sealed record SlotGroupData(string Name, string[] States);
