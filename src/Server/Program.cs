/*
 * Starts the game server from the command line, prints its address and waits for Ctrl+C; the exit
 * code is 0 after a normal stop and 1 for bad arguments or a reported failure.
 */
using Orvane.Server;

// The server alone: dotnet run --project src/Server -- DATA_FOLDER PUBLICATION_FOLDER [PORT]
ushort port = 0;
if (args.Length < 2 || args.Length > 2 && !ushort.TryParse(args[2], out port))
{
    Console.Error.WriteLine("Name the folder for the server's data, the folder of the published content and, if you like, a port.");
    return 1;
}
try
{
    await using var server = await GameServer.Start(new GameServerOptions(args[0], args[1], port));
    Console.WriteLine(server.Address);
    var stopped = new TaskCompletionSource();
    Console.CancelKeyPress += (_, e) =>
    {
        // Keeps the runtime from ending the process at once, so that Main goes on past the wait
        // and disposes the server.
        e.Cancel = true;
        stopped.TrySetResult();
    };
    await stopped.Task;
    return 0;
}
catch (Exception error) when (error is InvalidOperationException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
