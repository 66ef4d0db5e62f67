using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Marks the canvas on which screens lie. If there are several, the newest one is used.</summary>
public sealed class MainCanvas : Component
{
    private static readonly StaticState<Canvas?> Latest = new(() => null);

    public static Canvas? Instance => Latest.Value.OrNull();

    protected override void OnCreated() => Latest.Value = this.Get<Canvas>();
}
