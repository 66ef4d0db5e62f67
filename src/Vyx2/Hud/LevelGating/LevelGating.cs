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

    public void LockUntil(int level)
    {
        SceneObject.SetActive(true);
        LevelLockText.Text = level.ToString(CultureInfo.InvariantCulture);
    }

    public void HideLock() => SceneObject.SetActive(false);
}
