using System.Text;

namespace LocalBackend;

/// <summary>Lets a program go on when its console takes nothing more: a log may lie on a full disk, and a terminal may be gone.</summary>
public sealed class PatientConsole(TextWriter console) : TextWriter
{
    public override Encoding Encoding => console.Encoding;

    /// <summary>For all that the program writes from now on.</summary>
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
            // There is nowhere left to say so.
        }
    }
}
