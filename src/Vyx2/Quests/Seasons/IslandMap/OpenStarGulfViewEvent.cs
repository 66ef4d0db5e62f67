namespace Vyx2.Quests;

/// <summary>Opens the map of the islands. Published by props.</summary>
public sealed class OpenStarGulfViewEvent : EventBase;
