namespace Vyx2.Quests;

/// <summary>The holes of one shield. They are remembered while the shield is not shown.</summary>
/// <param name="constantPunches">Returns the ids of elements that are always open.</param>
internal sealed class ShieldDetails(Func<IReadOnlyList<string>?> constantPunches)
{
    private readonly List<RectTransform> fitTargets = [];

    public IReadOnlyList<string> ConstantPunches => constantPunches() ?? [];

    /// <summary>The shield on the screen, or null while it is not shown.</summary>
    public ShieldController? Controller
    {
        get => field.OrNull();
        private set;
    }

    public void Show(ShieldController controller, Transform? layer)
    {
        controller.Transform.SetParent(layer, keepWorldPlacement: false);
        Controller = controller;
        controller.PunchHoles(fitTargets);
    }

    public void AddPunchHole(RectTransform? rectangle)
    {
        if (rectangle is null || fitTargets.Contains(rectangle))
            return;

        fitTargets.Add(rectangle);
        Controller?.PunchHoles(fitTargets);
    }

    public void ClearHoles()
    {
        fitTargets.Clear();
        Controller?.ClearHoles();
    }

    public void Clear()
    {
        Controller?.Close();
        Controller = null;
    }
}
