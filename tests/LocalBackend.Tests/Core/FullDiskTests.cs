using LocalBackend.Net;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Tests.Core;

public sealed class FullDiskTests
{
    private const int Full = 13;
    private const int Busy = 5;
    private const int Unwritable = 10;

    [Theory]
    [InlineData(Full, true)]
    [InlineData(Unwritable, true)]
    [InlineData(Busy, false)]
    public void The_program_hears_of_a_change_that_found_no_room(int code, bool isTold)
    {
        var wasTold = false;
        var faults = new Faults { WhenDiskRefuses = () => wasTold = true };

        faults.Report("/balance", new SqliteException("the change was not stored", code));

        Assert.Equal(isTold, wasTold);
    }
}
