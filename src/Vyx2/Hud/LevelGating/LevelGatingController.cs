/*
 * Answers questions about level gates from one table, FeatureSettings, which GateOf searches by
 * feature. LevelUp goes through the same table and runs the unlock commands of the level reached.
 */
using Vyx2.Quests;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class LevelGatingController : ILevelGatingController
{
    private const int AlwaysOpen = -1;

    /// <summary>
    /// The order matters: if features share a level, LevelUp runs their commands in this order.
    /// </summary>
    private static readonly StaticState<OrderedDictionary<LevelGatedFeature, LevelGatingLevelUpSettings>> FeatureSettings = new(() => new()
    {
        [LevelGatedFeature.Gifting] = LevelGatingLevelUpSettings.Gifting,
        [LevelGatedFeature.MyHome] = LevelGatingLevelUpSettings.MyHome,
        [LevelGatedFeature.Shapes] = LevelGatingLevelUpSettings.Shapes,
        [LevelGatedFeature.MovieStudio] = LevelGatingLevelUpSettings.MovieStudio,
    });

    public int GetLevel(LevelGatedFeature feature) => GateOf(feature)?.Level ?? AlwaysOpen;

    /// <summary>
    /// Without experience data the player counts as level 0. A feature without a gate is then still
    /// open, as 0 &gt;= -1, while a gate at level 5 stays shut.
    /// </summary>
    public bool ConditionsMet(LevelGatedFeature feature) => (DataModels.Get<Experience>().ExperienceData?.Level ?? 0) >= GetLevel(feature);

    public void NotifyConditionsNotMet(LevelGatedFeature feature)
    {
        // The body stays empty for a feature without a gate or with an empty text key, as gifting
        // has.
        var body = GateOf(feature) is { LockedPopupLocale: { Length: > 0 } key } gate ? Managers.LocalizationManager.Translate(key, [gate.Level]) : "";
        GenericPopupHelper.ShowPopup("VYX2_EARNMOREFAME", body, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
    }

    public void LevelUp(int level)
    {
        foreach (var gate in FeatureSettings.Value.Values.Where(gate => gate.Level == level))
            gate.UnlockCommand.Execute();
        // Raised even if no gate lies at this level.
        FlowEvents.Raise(VYXEvents.LevelGatingLeveledUp);
    }

    private static LevelGatingLevelUpSettings? GateOf(LevelGatedFeature feature) => FeatureSettings.Value.GetValueOrDefault(feature);
}
