namespace Vyx2.Hud;

/// <summary>Knows at which level each feature is unlocked.</summary>
public interface ILevelGatingController
{
    /// <summary>Gives the level that unlocks the feature, or -1 if it is never locked.</summary>
    int GetLevel(LevelGatedFeature feature);

    bool ConditionsMet(LevelGatedFeature feature);

    /// <summary>Tells the player which level he needs for the feature.</summary>
    void NotifyConditionsNotMet(LevelGatedFeature feature);

    /// <summary>Announces the features that are unlocked at exactly this level.</summary>
    void LevelUp(int level);
}
