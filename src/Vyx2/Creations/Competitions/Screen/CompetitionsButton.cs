using Engine.UI;

namespace Vyx2.Creations;

/// <summary>The studio's button that opens the latest competition.</summary>
public sealed class CompetitionsButton : Component
{
    protected override void OnCreated() => this.Get<Button>()!.Clicked.Add(CompetitionsFeature.OpenAnew);
}
