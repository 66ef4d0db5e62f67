using System.Diagnostics.CodeAnalysis;

namespace Zephra.UI;

public static class ZephraBehaviourExtensions
{
    /// <summary>Finds the first element with an instance id, from the behaviour's own object down, whether it shows or not.</summary>
    public static bool TryGetUIById<T>(this ZephraBehaviour behaviour, string componentId, [NotNullWhen(true)] out T? found)
        where T : UIBase
    {
        found = behaviour.GetAllInChildren<T>(includeInactive: true).Find(element => element.InstanceId == componentId);
        return found is not null;
    }
}
