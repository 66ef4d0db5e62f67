namespace Vyx2.Quests;

/// <summary>Somebody wants to see the map of the islands. Props send it.</summary>
public sealed class OpenStarGulfViewEvent : EventBase;
