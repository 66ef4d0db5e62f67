/*
 * Writes through a PatientConsole to a stream that refuses all bytes, and passes when no exception
 * comes out.
 */
namespace LocalBackend.Tests.Core;

public sealed class PatientConsoleTests
{
    [Fact]
    public void What_a_full_disk_does_not_take_costs_only_the_line()
    {
        using var log = new StreamWriter(new FullDisk());
        // Sends each write on to the stream at once, so the refusal comes during the calls below.
        log.AutoFlush = true;
        using var console = new PatientConsole(log);

        console.WriteLine("Ready after 5 s");
        console.Write('.');
        console.Flush();
    }

    private sealed class FullDisk : MemoryStream
    {
        public override void Write(ReadOnlySpan<byte> buffer) => throw new IOException("No space left on device");

        public override void Write(byte[] buffer, int offset, int count) => throw new IOException("No space left on device");
    }
}
