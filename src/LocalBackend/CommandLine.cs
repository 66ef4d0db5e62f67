/*
 * Turns the words of the command line into options for the backend and, if one was asked for, an
 * order about a player. TryParse sets "--developer" aside, reads the rest as pairs of option and
 * value, and stops at the first one it cannot use, with a sentence for the user in problem. A time
 * from "--minutes" is held back until all pairs are read, since it only has meaning together with
 * an order.
 */
using System.Globalization;
using LocalBackend.Account;

namespace LocalBackend;

internal static class CommandLine
{
    public const string Usage = """
        Usage: LocalBackend [--port NUMBER] [--data FOLDER] [--developer]
          --port       listens there (7700 if you name none)
          --data       keeps all state in this folder (else in one of the user)
          --developer  lets players fill their own wallets

        For a player of the backend with that --data, also while it runs:
          --lock NAME [--minutes NUMBER]  keeps him out, for good or for that time
          --mute NAME [--minutes NUMBER]  keeps him from chatting and writing, for an hour or that time
          --free NAME                     ends both
          --password NAME                 makes a page on which he chooses a new password
          --export NAME                   writes down what is kept of him, for him or his parents
          --delete NAME                   deletes his account
        """;

    /// <summary>
    /// Usage repeats this number as plain text, so change both together.
    /// </summary>
    private const int DefaultPort = 7700;
    private const int KeptCopies = 7;
    private const string Developer = "--developer";

    /// <summary>
    /// When this returns false, only problem counts: options and order may already hold values from
    /// earlier pairs. On success, order stays null if no option about a player was given; if there
    /// were several, the last one wins.
    /// </summary>
    public static bool TryParse(string[] given, out LocalBackendOptions options, out HostOrder? order, out string problem)
    {
        // The only option without a value has to go first, or it would shift the pairs: in
        // "--developer --port 80", "--port" would be taken for a value.
        var arguments = given.Where(word => word != Developer).ToArray();
        var settings = BackendSettings.ForPlayers with { IsForDevelopment = given.Contains(Developer), IsForGroup = true };
        options = new LocalBackendOptions { Port = DefaultPort, DataFolder = LocalBackendOptions.UserDataFolder, KeptCopies = KeptCopies, Settings = settings };
        order = null;
        problem = "";
        TimeSpan? time = null;

        for (var i = 0; i < arguments.Length; i += 2)
        {
            // Checked before the missing value, so that "--lock Bea Star" reports "Star" as a
            // stray word instead of an option that needs a value.
            if (!arguments[i].StartsWith('-'))
            {
                problem = $"What does {arguments[i]} belong to? Put what has a blank in quotation marks, as in --lock \"Bea Star\".";
                return false;
            }

            if (i + 1 == arguments.Length)
            {
                problem = $"{arguments[i]} needs a value.";
                return false;
            }

            var value = arguments[i + 1];
            switch (arguments[i])
            {
                // 70000 does not fit a ushort, so it falls through to the next case, which reports
                // it.
                case "--port" when ushort.TryParse(value, CultureInfo.InvariantCulture, out var port):
                    options = options with { Port = port };
                    break;
                case "--port":
                    problem = $"{value} is not a port.";
                    return false;
                case "--data":
                    options = options with { DataFolder = value };
                    break;
                case "--lock":
                    order = SanctionOrder.Lock(value);
                    break;
                case "--mute":
                    order = SanctionOrder.Mute(value);
                    break;
                case "--free":
                    order = SanctionOrder.Free(value);
                    break;
                case "--password":
                    order = new PasswordOrder(value);
                    break;
                case "--export":
                    order = new ExportOrder(value);
                    break;
                case "--delete":
                    order = new DeletionOrder(value);
                    break;
                // NumberStyles.None admits digits only, so "+5" and "1.5" are refused, as is 0 by
                // the comparison.
                case "--minutes" when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var minutes) && minutes > 0:
                    time = TimeSpan.FromMinutes(minutes);
                    break;
                case "--minutes":
                    problem = $"{value} is not a number of minutes.";
                    return false;
                default:
                    problem = $"{arguments[i]} is unknown.";
                    return false;
            }
        }

        // Waiting until here lets "--minutes 5 --mute Bea" work as well as the reverse order.
        if (time is null)
            return true;

        if (order is not SanctionOrder sanction)
        {
            problem = "--minutes needs --lock or --mute.";
            return false;
        }

        order = sanction.For(time.Value);
        return true;
    }
}
