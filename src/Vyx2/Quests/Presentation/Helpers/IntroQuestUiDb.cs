namespace Vyx2.Quests;

/// <summary>The arrows and hands that show new players the way, and where they stand in each step.</summary>
public sealed class IntroQuestUiDb : ConfigAsset
{
    private const string ConfigPath = "config/IntroQuestUiConfig";

    private static readonly StaticState<List<SceneObject>> Shown = new(() => []);

    /// <summary>Grows with each removal, so that what was loading then does not appear afterwards.</summary>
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

    /// <summary>The places that stay open below the main screen while a step is shown.</summary>
    public List<string> ConstantPunches { get; set; } = [];

    /// <summary>The same for the activity bar and all that lies above the main screen.</summary>
    public List<string> ConstantTopShieldPunches { get; set; } = [];

    public List<IntroQuestUiEntry> Entries { get; set; } = [];

    public List<TourScreen> Screens { get; set; } = [];

    /// <summary>The id of the part of the screen that is needed in a step; empty where nothing is known of it.</summary>
    public static string PlaceOf(IntroQuestUiId questUiId) => EntriesOf(questUiId).FirstOrDefault()?.PlaceToShowId ?? "";

    /// <summary>The id of the part beside which the host speaks, where that is not the same.</summary>
    public static string AlignmentOf(IntroQuestUiId questUiId) => EntriesOf(questUiId).FirstOrDefault()?.AlignConversationToId ?? "";

    /// <summary>The id of the part by which a screen is known.</summary>
    public static string PlaceOfScreen(string name) => FindScreen(name)?.Place ?? "";

    /// <inheritdoc cref="TourScreen.IsCrossroads"/>
    public static bool IsCrossroads(string screen) => FindScreen(screen) is { IsCrossroads: true };

    /// <summary>Shows the helpers of a step, one after the other.</summary>
    public static async Task AddUi(IntroQuestUiId questUiId)
    {
        if (questUiId == IntroQuestUiId.none)
            Log.Warning("A step of the introduction names no screen to show");

        ShieldManager.Instance.PunchConstantHoles();
        foreach (var entry in EntriesOf(questUiId).Where(entry => entry.UiToShowId.Length > 0))
            await AddUi(entry.UiToShowId, entry.PlaceToShowId);
    }

    /// <summary>Puts the helper with an asset key into a part of the screen.</summary>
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
            Shown.Value.Add(template.Instantiate(place));
    }

    public static void RemoveUiHelpers()
    {
        Removals.Value++;
        foreach (var helper in Shown.Value)
            helper.OrNull()?.Destroy();
        Shown.Value.Clear();
    }

    /// <summary>Lets the helpers begin anew, to catch the player's eye.</summary>
    public static void RestartHelperUi()
    {
        Shown.Value.RemoveAll(helper => !helper.IsAlive());
        foreach (var helper in Shown.Value)
        {
            helper.SetActive(false);
            helper.SetActive(true);
        }
    }

    /// <summary>Moves a part of the screen to where conversations stand in a step.</summary>
    public static void MoveUi(RectTransform uiToMove, IntroQuestUiId questUiId)
    {
        if (EntriesOf(questUiId).FirstOrDefault() is { } entry)
            MoveUi(uiToMove, entry.AlignConversationToId);
    }

    /// <summary>Moves a part of the screen to a place, from which it keeps the distance that it had from its parent.</summary>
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

    private static TourScreen? FindScreen(string name) => Instance?.Screens.Find(screen => screen.Name == name);

    private static IEnumerable<IntroQuestUiEntry> EntriesOf(IntroQuestUiId questUiId) =>
        (Instance?.Entries ?? []).Where(entry => entry.QuestUiId == questUiId);
}
