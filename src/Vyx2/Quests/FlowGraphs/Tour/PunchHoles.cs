namespace Vyx2.Quests;

/// <summary>Opens holes in the shields, so that the player can click certain parts of the screen.</summary>
public sealed class PunchHoles : ActionUnit
{
    private const int MaxPlaces = 20;

    private readonly List<ValueInput<string>> placeIds = [];

    public PunchHoles() => OutputCount = 2;

    /// <summary>Number of holes, from 1 to 20. The inputs are named "UI: 0" and so on.</summary>
    public int OutputCount
    {
        get => placeIds.Count;
        set => Resize(placeIds, Math.Clamp(value, 1, MaxPlaces));
    }

    protected override void Run() => placeIds.ForEach(id => ShieldManager.Instance.PunchHole(id.Value));
}
