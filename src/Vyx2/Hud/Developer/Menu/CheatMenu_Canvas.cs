using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The root of the cheat menu. It is never destroyed while the program runs.</summary>
public sealed class CheatMenu_Canvas : Component, IBesideScreens
{
    private static readonly StaticState<CheatMenu_Canvas?> Only = new(() => null);

    public static CheatMenu_Canvas Instance => Only.Value.OrNull() ?? (Only.Value = App.Resources.Load<Template>("templates/developer/CheatMenuCanvas")
        .Instantiate(Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Front))).Get<CheatMenu_Canvas>()!);

    public bool HasOpenScreen => Menu.ActiveSelf;

    [Authored]
    private SceneObject Menu { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    /// <summary>The buttons that open the pages, in the order of the pages.</summary>
    [Authored]
    private List<Button> Tabs { get; set; } = [];

    [Authored]
    private List<SceneObject> Pages { get; set; } = [];

    public void Open() => Menu.SetActive(true);

    protected override void OnCreated()
    {
        CloseButton.Clicked.Add(() => Menu.SetActive(false));
        foreach (var (tab, chosen) in Tabs.Zip(Pages))
            tab.Clicked.Add(() => Pages.ForEach(page => page.SetActive(page == chosen)));
    }
}
