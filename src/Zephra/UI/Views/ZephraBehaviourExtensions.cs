using System.Diagnostics.CodeAnalysis;

namespace Zephra.UI;

public static class ZephraBehaviourExtensions
{
    /// <summary>Finds the first element with an instance id on the behaviour's object or below it, even if the element is hidden.</summary>
    public static bool TryGetUIById<T>(this ZephraBehaviour behaviour, string componentId, [NotNullWhen(true)] out T? found)
        where T : UIBase
    {
        found = behaviour.GetAllInChildren<T>(includeInactive: true).Find(element => element.InstanceId == componentId);
        return found is not null;
    }
}
