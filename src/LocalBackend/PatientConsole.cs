using System.Text;

namespace LocalBackend;

/// <summary>A console that ignores failed output, so that the program goes on if its log is on a full disk or its terminal is gone.</summary>
public sealed class PatientConsole(TextWriter console) : TextWriter
{
    public override Encoding Encoding => console.Encoding;

    /// <summary>Installs this console for all further output of the program.</summary>
    public static void Use()
    {
        Console.SetOut(new PatientConsole(Console.Out));
        Console.SetError(new PatientConsole(Console.Error));
    }

    public override void Write(char value) => Try(() => console.Write(value));

    public override void Write(char[] buffer, int index, int count) => Try(() => console.Write(buffer, index, count));

    public override void Write(string? value) => Try(() => console.Write(value));

    public override void Flush() => Try(console.Flush);

    private static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (IOException)
        {
            // There is no other place to report the failure.
        }
    }
}
