using System.Numerics;

namespace Engine.Navigation;

/// <param name="Corners">The start, the turning points and the end of the path.</param>
/// <param name="IsComplete">False if the goal cannot be reached; the path then ends at the nearest reachable place.</param>
public sealed record NavigationPath(IReadOnlyList<Vector3> Corners, bool IsComplete);
