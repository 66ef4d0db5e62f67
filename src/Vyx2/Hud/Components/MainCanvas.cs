using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Marks the canvas that screens lie on. The latest one counts.</summary>
public sealed class MainCanvas : Component
{
    private static readonly StaticState<Canvas?> Latest = new(() => null);

    public static Canvas? Instance => Latest.Value.OrNull();

    protected override void OnCreated() => Latest.Value = this.Get<Canvas>();
}
