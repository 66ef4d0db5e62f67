namespace Vyx2.Quests;

/// <summary>What one of the shields leaves open, whether or not it is up.</summary>
/// <param name="constantPunches">Gives the ids of the places that are always open.</param>
internal sealed class ShieldDetails(Func<IReadOnlyList<string>?> constantPunches)
{
    private readonly List<RectTransform> fitTargets = [];

    public IReadOnlyList<string> ConstantPunches => constantPunches() ?? [];

    /// <summary>None while the shield is down.</summary>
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
