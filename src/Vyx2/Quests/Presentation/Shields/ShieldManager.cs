namespace Vyx2.Quests;

/// <summary>Blocks clicks on everything that a quest does not point at. There is one shield below the main screen and one above it.</summary>
public sealed class ShieldManager
{
    /// <summary>The layer of the upper shield, which darkens everything that lies below it.</summary>
    public const string TopLayer = "Main UI";

    private const string ViewAddress = "MultiShields";

    private static readonly StaticState<ShieldManager> Current = new(() => new ShieldManager());

    private readonly ShieldDetails main = new(() => IntroQuestUiDb.Instance?.ConstantPunches);
    private readonly ShieldDetails activityBar = new(() => IntroQuestUiDb.Instance?.ConstantTopShieldPunches);
    private readonly List<TemplateGUID> templates = [];
    private MultiShieldsController? view;
    private bool isOpening;

    public static ShieldManager Instance => Current.Value;

    /// <summary>Shows the shields with the holes that were requested. If they are already visible, their holes are reset.</summary>
    public async Task Open()
    {
        if (isOpening)
            return;

        if (main.Controller is not null && activityBar.Controller is not null)
        {
            ResetShields();
            return;
        }

        main.Clear();
        activityBar.Clear();
        isOpening = true;
        try
        {
            view = await Managers.ViewManager.OpenTemplateAsync<MultiShieldsController>(ViewAddress, nameof(UIConfig.FixedLayers.ActivityBar), CancellationToken.None);

            // The scene was left while the shields were loading.
            if (view is null)
                return;

            main.Show(view.MainShield, Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Back)));
            activityBar.Show(view.ActivityBarShield, Managers.UIManager.GetLayer(TopLayer));
            PunchConstantHoles();
        }
        catch (Exception e)
        {
            Report.Exception(e, "Failed to prepare shield properly");
        }
        finally
        {
            isOpening = false;
        }
    }

    /// <summary>Removes the shields. Their holes are kept for the next time.</summary>
    public void LowerShields()
    {
        main.Clear();
        activityBar.Clear();
        view.OrNull()?.Close();
        view = null;
    }

    public void Dispose()
    {
        ClearHoles();
        LowerShields();
    }

    /// <summary>Closes all holes except those that are always open.</summary>
    public void ResetShields()
    {
        ClearHoles();
        PunchConstantHoles();
    }

    public void ClearHoles()
    {
        main.ClearHoles();
        activityBar.ClearHoles();
    }

    /// <summary>Opens a hole for an element in both shields. Does nothing if the element does not exist.</summary>
    public void PunchHole(string placeId) => PunchHole(GetContainerTransform(placeId) as RectTransform);

    public void PunchHole(RectTransform? rectangle)
    {
        activityBar.AddPunchHole(rectangle);
        main.AddPunchHole(rectangle);
    }

    public void ClearAndPunchHole(RectTransform? rectangle)
    {
        ClearHoles();
        PunchHole(rectangle);
    }

    public void PunchConstantHoles()
    {
        foreach (var shield in (ShieldDetails[])[main, activityBar])
        {
            foreach (var placeId in shield.ConstantPunches)
                shield.AddPunchHole(GetContainerTransform(placeId) as RectTransform);
        }
    }

    /// <summary>Finds an element by its id: a UI layer, an open screen, a part of a screen or an object with a <see cref="TemplateGUID"/>.</summary>
    public Transform? GetContainerTransform(string? placeId) => GetContainerTransform(placeId, out _);

    /// <inheritdoc cref="GetContainerTransform(string)"/>
    public Transform? GetContainerTransform(string? placeId, out bool isTemplateContainer)
    {
        isTemplateContainer = false;
        if (string.IsNullOrEmpty(placeId))
            return null;

        var ui = Managers.UIManager;
        if (ui.LayerNames.Contains(placeId))
            return ui.GetLayer(placeId);

        var element = ui.IsInMap(placeId) ? ui.GetFirstInstanceOf(placeId) : ui.GetInstance(placeId);
        if (element is not null)
            return element.Transform;

        var marked = GetTemplateFromList(placeId);
        isTemplateContainer = marked is not null;
        return marked;
    }

    public Transform? GetTemplateFromList(string id) => templates.Find(template => template.Id == id)?.Transform;

    public void AddTemplateToList(TemplateGUID template) => templates.Add(template);

    public void RemoveTemplateToList(TemplateGUID template) => templates.Remove(template);
}
