using Vyx2.Hud;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Puts a padlock on the studio's button for a new creation, while the player's level is too low for those that are shown.</summary>
public sealed class CreateButtonLock : Component
{
    [Authored]
    private LevelGating Lock { get; set; } = null!;

    protected override void OnCreated() => this.Listen<BrowserCategoryChangeEvent>(e =>
    {
        // Other browsers, such as that of friends, open over this one.
        if (CreationKinds.Find(e.CurrentCategory) is not null)
            Lock.ShowFor(CreationKinds.GateOf(e.CurrentCategory));
    });
}
