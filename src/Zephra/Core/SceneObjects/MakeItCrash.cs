using Engine.UI;

namespace Zephra.Core;

/// <summary>Lets a developer see what a crash leaves behind: a click on the button beside it ends the program at once.</summary>
public sealed class MakeItCrash : Component
{
    protected override void OnCreated() => this.Get<Button>()?.Clicked.Add(Crash);

    private static void Crash() => Environment.FailFast("A developer asked for a crash.");
}
