using Orvane.Server;

// The server alone: dotnet run --project src/Server -- DATA_FOLDER PUBLICATION_FOLDER [PORT]
if (args.Length < 2)
{
    Console.Error.WriteLine("Name the folder for the server's data and the folder of the published content.");
    return 1;
}
await using var server = await GameServer.Start(new GameServerOptions(args[0], args[1], args.Length > 2 ? int.Parse(args[2]) : 0));
Console.WriteLine(server.Address);
var stopped = new TaskCompletionSource();
Console.CancelKeyPress += (_, e) =>
{
    e.Cancel = true;
    stopped.TrySetResult();
};
await stopped.Task;
return 0;
