/*
 * Published by PersistentUIManager with the new overlay, after its queued actions have run.
 */
namespace Vyx2.Hud;

/// <summary>An overlay was created.</summary>
public sealed class LoadingPersistentUIEvent(PersistentUIType type, RectTransform instance) : EventBase
{
    public PersistentUIType Type { get; } = type;

    public RectTransform Instance { get; } = instance;
}
