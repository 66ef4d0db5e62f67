namespace Zephra.Core;

/// <summary>Published when there was no room on the disk for something of the player's, such as unsaved work.</summary>
public sealed class DiskFullEvent : EventBase;
