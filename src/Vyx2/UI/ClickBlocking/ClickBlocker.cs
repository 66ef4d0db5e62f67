namespace Vyx2.UI;

/// <summary>Blocks all clicks in the game until <see cref="Hide"/> is called.</summary>
public static class ClickBlocker
{
    private const string Template = "templates/ClickBlocker";

    private static readonly StaticState<SceneObject?> Instance = new(() => null);

    public static void Show()
    {
        if (!Instance.Value.IsAlive())
        {
            Instance.Value = App.Resources.Load<Template>(Template).Instantiate(Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Critical)));
        }

        Instance.Value.SetActive(true);
        Instance.Value.Transform.SiblingIndex = int.MaxValue;
    }

    /// <summary>Allows clicks again, even if <see cref="Show"/> was called several times.</summary>
    public static void Hide() => Instance.Value.OrNull()?.SetActive(false);
}
