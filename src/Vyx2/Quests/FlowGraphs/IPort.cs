namespace Vyx2.Quests;

/// <summary>A connection point of a unit.</summary>
public interface IPort;
