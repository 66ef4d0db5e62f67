namespace Vyx2.Quests;

/// <summary>A place where a unit is joined to others.</summary>
public interface IPort;
