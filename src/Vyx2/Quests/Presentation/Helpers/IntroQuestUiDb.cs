using Engine.UI;

namespace Vyx2.Quests;

/// <summary>The arrows and hands ("helpers") that point at controls during the guided tour, and where each step shows them.</summary>
public sealed class IntroQuestUiDb : ConfigAsset
{
    private const string ConfigPath = "config/IntroQuestUiConfig";

    private static readonly StaticState<List<SceneObject>> Shown = new(() => []);

    /// <summary>Number of times that the helpers were removed. A helper that was still loading at a removal must not appear afterwards.</summary>
    private static readonly StaticState<int> Removals = new(() => 0);

    public static IntroQuestUiDb? Instance
    {
        get
        {
            var config = App.Resources.Find<IntroQuestUiDb>(ConfigPath);
            if (config is null)
                Report.Error("The configuration of the introduction is not there");
            return config;
        }
    }

    /// <summary>Ids of places that stay clickable in the shield below the main screen.</summary>
    public List<string> ConstantPunches { get; set; } = [];

    /// <summary>Ids of places that stay clickable in the shield above the main screen, which covers the activity bar.</summary>
    public List<string> ConstantTopShieldPunches { get; set; } = [];

    public List<IntroQuestUiEntry> Entries { get; set; } = [];

    public List<TourScreen> Screens { get; set; } = [];

    /// <summary>Id of the control that is needed in a step. Empty if none is known.</summary>
    public static string PlaceOf(IntroQuestUiId questUiId) => EntriesOf(questUiId).FirstOrDefault()?.PlaceToShowId ?? "";

    /// <summary>Id of the control beside which the host's words appear. Empty if it is the control of the step.</summary>
    public static string AlignmentOf(IntroQuestUiId questUiId) => EntriesOf(questUiId).FirstOrDefault()?.AlignConversationToId ?? "";

    /// <summary>Id of the element by which an open screen is recognised.</summary>
    public static string PlaceOfScreen(string name) => FindScreen(name)?.Place ?? "";

    /// <inheritdoc cref="TourScreen.IsCrossroads"/>
    public static bool IsCrossroads(string screen) => FindScreen(screen) is { IsCrossroads: true };

    /// <summary>Shows all helpers of a step, and opens the shields at its places.</summary>
    public static async Task AddUi(IntroQuestUiId questUiId)
    {
        if (questUiId == IntroQuestUiId.none)
            Log.Warning("A step of the introduction names no screen to show");

        ShieldManager.Instance.PunchConstantHoles();
        foreach (var entry in EntriesOf(questUiId))
        {
            ShieldManager.Instance.PunchHole(entry.PlaceToShowId);
            if (entry.UiToShowId.Length > 0)
                await AddUi(entry.UiToShowId, entry.PlaceToShowId);
        }
    }

    /// <summary>Loads the helper with an asset key and adds it to the element with an id.</summary>
    public static async Task AddUi(string uiAddress, string whereToPlace)
    {
        if (ShieldManager.Instance.GetContainerTransform(whereToPlace) is not { } place)
        {
            Report.Error($"{uiAddress} cannot be shown in {whereToPlace}, which is hidden");
            return;
        }

        var removals = Removals.Value;
        using var loader = Managers.AssetManager.LoadAssetAsync<SceneObject>(uiAddress);
        if (await loader is not { } template)
            Report.Error($"{uiAddress} could not be shown in {whereToPlace}");
        else if (removals == Removals.Value && place.IsAlive())
            Shown.Value.Add(PutOnTop(template.Instantiate(place), place));
    }

    public static void RemoveUiHelpers()
    {
        Removals.Value++;
        foreach (var helper in Shown.Value)
            helper.OrNull()?.Destroy();
        Shown.Value.Clear();
    }

    /// <summary>Restarts the animations of all helpers, to catch the player's eye.</summary>
    public static void RestartHelperUi()
    {
        Shown.Value.RemoveAll(helper => !helper.IsAlive());
        foreach (var helper in Shown.Value)
        {
            helper.SetActive(false);
            helper.SetActive(true);
        }
    }

    /// <summary>Moves an element to the place where the conversations of a step appear.</summary>
    public static void MoveUi(RectTransform uiToMove, IntroQuestUiId questUiId)
    {
        if (EntriesOf(questUiId).FirstOrDefault() is { } entry)
            MoveUi(uiToMove, entry.AlignConversationToId);
    }

    /// <summary>Moves an element next to another one. Its offset, measured from its parent so far, is then measured from that element.</summary>
    public static void MoveUi(RectTransform uiToMove, string targetUiId)
    {
        if (ShieldManager.Instance.GetContainerTransform(targetUiId) is not { } target)
        {
            Report.Error($"Trying to move a conversation, but couldn't find anything with the id: '{targetUiId}'");
            return;
        }

        var (parent, scale) = (uiToMove.Parent, uiToMove.LocalScale);
        uiToMove.SetParent(target, keepWorldPlacement: false);
        uiToMove.SetParent(parent);
        uiToMove.LocalScale = scale;
    }

    /// <summary>
    /// Shows a helper in front of the shields, which would darken what reaches beyond their holes, and of the controls around its place, which may
    /// be close to each other or have canvases of their own.
    /// </summary>
    private static SceneObject PutOnTop(SceneObject helper, Transform place)
    {
        if (place.SceneObject.GetInParents<Canvas>(includeInactive: true) is not { } around)
            return helper;

        var canvas = helper.AddComponent<Canvas>();
        helper.Layer = around.SceneObject.Layer;
        canvas.OverridesSorting = true;
        canvas.SortingLayer = around.SortingLayer;
        canvas.SortingOrder = Math.Max(around.SortingOrder, Managers.UIManager.GetLayer(ShieldManager.TopLayer)?.Get<Canvas>()?.SortingOrder ?? 0) + 1;
        canvas.TakesHits = false;
        return helper;
    }

    private static TourScreen? FindScreen(string name) => Instance?.Screens.Find(screen => screen.Name == name);

    private static IEnumerable<IntroQuestUiEntry> EntriesOf(IntroQuestUiId questUiId) =>
        (Instance?.Entries ?? []).Where(entry => entry.QuestUiId == questUiId);
}
