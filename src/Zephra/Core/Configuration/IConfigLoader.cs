/*
 * Supplies the entries that ConfigController.SetLoader awaits and then stores one by one.
 */
namespace Zephra.Core;

public interface IConfigLoader
{
    Task<IEnumerable<KeyValuePair<string, object>>> Load();
}
