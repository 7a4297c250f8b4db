/*
 * Restarts the fixture's server and checks that it comes back at the same address, or at another
 * one, still serving new players, when its port is taken.
 */
using System.Net;
using System.Net.Sockets;

namespace Orvane.Server.Tests;

public class AddressTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    [Fact]
    public async Task A_server_keeps_its_address_until_somebody_else_has_taken_it()
    {
        string address = fixture.Server.Address;
        await fixture.Restart();
        Assert.Equal(address, fixture.Server.Address);

        // The server has to let go of the port first, or the listener could not bind it.
        await fixture.Server.DisposeAsync();
        using var other = new TcpListener(IPAddress.Loopback, new Uri(address).Port);
        other.Start();
        await fixture.Restart();
        Assert.NotEqual(address, fixture.Server.Address);
        await fixture.NewPlayer();
    }
}
