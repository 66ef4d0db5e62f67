using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

/// <summary>Lets the tests of a process decode each file of the content once, although every test starts an engine of its own.</summary>
internal static class SharedContent
{
    [ModuleInitializer]
    internal static void Begin()
    {
        if (AppDomain.CurrentDomain.GetData("Engine.DecodedContent") is null)
            AppDomain.CurrentDomain.SetData("Engine.DecodedContent", new ConcurrentDictionary<string, object>());
    }
}
