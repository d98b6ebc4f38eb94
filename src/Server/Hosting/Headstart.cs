using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.Extensions.DependencyInjection;
using Server.Accounts;
using Server.Lobby;

namespace Server.Hosting;

/// <summary>
/// A start spends most of its time on code that runs for the first time. While the settings are read, other threads go
/// once through what comes after them, and throw away what comes of it.
/// </summary>
internal static class Headstart
{
    public static void Begin(HostOptions options)
    {
        Task.Run(Listen);
        Task.Run(AccountJson.Prepare);
        Task.Run(Features.Prepare);
        if (!options.IsLocal)
            Task.Run(ServerKey.Prepare);
    }

    private static void Listen()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseSockets();
        using var network = builder.Build();
        network.Services.GetRequiredService<IServer>();
    }
}
