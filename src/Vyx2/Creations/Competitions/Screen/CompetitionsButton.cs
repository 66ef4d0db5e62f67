using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Leads from the studio to the competition that runs.</summary>
public sealed class CompetitionsButton : Component
{
    protected override void OnCreated() => this.Get<Button>()!.Clicked.Add(static () => CompetitionsFeature.OpenAnew());
}
