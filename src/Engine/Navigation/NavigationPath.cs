using System.Numerics;

namespace Engine.Navigation;

/// <param name="Corners">Start, turning points and end.</param>
/// <param name="IsComplete">False where the goal is cut off; the path then ends as near to it as one can get.</param>
public sealed record NavigationPath(IReadOnlyList<Vector3> Corners, bool IsComplete);
