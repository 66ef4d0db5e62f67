namespace Vyx2.Hud;

/// <summary>Knows which features open at which level.</summary>
public interface ILevelGatingController
{
    /// <summary>-1 for what is always open.</summary>
    int GetLevel(LevelGatedFeature feature);

    bool ConditionsMet(LevelGatedFeature feature);

    /// <summary>Tells the player which level he has to reach.</summary>
    void NotifyConditionsNotMet(LevelGatedFeature feature);

    /// <summary>Announces what opens at exactly this level.</summary>
    void LevelUp(int level);
}
