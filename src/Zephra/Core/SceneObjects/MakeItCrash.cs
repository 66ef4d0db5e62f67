using Engine.UI;

namespace Zephra.Core;

/// <summary>Lets developers test crash reports: a click on the button on the same object ends the program at once.</summary>
public sealed class MakeItCrash : Component
{
    protected override void OnCreated() => this.Get<Button>()?.Clicked.Add(Crash);

    private static void Crash() => Environment.FailFast("A developer asked for a crash.");
}
