using System.Globalization;
using Engine.Text;

namespace Vyx2.Hud;

/// <summary>The sign on a locked feature, with the level that unlocks it.</summary>
public sealed class LevelGating : ZephraBehaviour
{
    public TextGraphic LevelLockText { get; set; } = null!;

    public void Setup(int requiredNumber, int currentNumber)
    {
        if (currentNumber < requiredNumber)
            LockUntil(requiredNumber);
        else
            HideLock();
    }

    /// <summary>Shows the sign if the player has not reached the feature's level.</summary>
    public void ShowFor(LevelGatedFeature feature)
    {
        var gates = ServiceLocator.GetInstance<ILevelGatingController>();
        if (gates.ConditionsMet(feature))
            HideLock();
        else
            LockUntil(gates.GetLevel(feature));
    }

    public void LockUntil(int level)
    {
        SceneObject.SetActive(true);
        LevelLockText.Text = level.ToString(CultureInfo.InvariantCulture);
    }

    public void HideLock() => SceneObject.SetActive(false);
}
