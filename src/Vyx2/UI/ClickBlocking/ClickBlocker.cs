namespace Vyx2.UI;

/// <summary>Keeps all clicks from the game for a while.</summary>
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

    /// <summary>Once is enough, however often it was shown.</summary>
    public static void Hide() => Instance.Value.OrNull()?.SetActive(false);
}
